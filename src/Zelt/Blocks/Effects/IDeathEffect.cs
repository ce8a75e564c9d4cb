using ZeltFramework.Core;

namespace Components;

/// <summary>A script on the top object of a death's effect, which looks different for each unit.</summary>
public interface IDeathEffect
{
    /// <summary>Called each time the effect appears.</summary>
    void Show(Entity dead);
}
