using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Called in an interval loop of its own, the first time one interval after its registration.</summary>
public interface ICustomUpdatable : IRegisterUpdatable
{
    void UpdateCustom();

    /// <summary>Seconds until the next call, read anew before each wait.</summary>
    float Interval { get; }
}
