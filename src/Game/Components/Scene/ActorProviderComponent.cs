using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The scene script that hosts the entity.</summary>
public sealed class ActorProviderComponent : BaseComponent
{
    [NonSerialized] public Actor Actor = null!;
}
