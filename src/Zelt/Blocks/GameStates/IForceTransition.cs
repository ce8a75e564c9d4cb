using ZeltFramework.Core;

namespace Systems;

/// <summary>May lead the game elsewhere when a state ends.</summary>
public interface IForceTransition
{
    /// <summary>True when it has done so, and the normal end must not be told.</summary>
    bool ForceTransitionComplete(Entity owner, int CurrentState);
}
