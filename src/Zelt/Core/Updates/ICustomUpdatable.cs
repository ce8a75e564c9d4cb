using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>
/// Called again and again at an interval of its own, first one interval after its registration, even while its owner is paused.
/// </summary>
public interface ICustomUpdatable : IRegisterUpdatable
{
    void UpdateCustom();

    /// <summary>Seconds of game time until the next call, read again before each wait.</summary>
    float Interval { get; }
}
