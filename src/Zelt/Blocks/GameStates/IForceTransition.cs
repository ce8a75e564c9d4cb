using ZeltFramework.Core;

namespace Systems;

/// <summary>Can send the game to another state than usual when a state ends.</summary>
public interface IForceTransition
{
    /// <summary>True when it has changed the state, so that the usual end must not be reported.</summary>
    bool ForceTransitionComplete(Entity owner, int CurrentState);
}
