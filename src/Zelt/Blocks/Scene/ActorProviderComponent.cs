using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Provider", "Zelt", "The scene script that hosts the entity")]
public sealed class ActorProviderComponent : BaseComponent
{
    [NonSerialized] public Actor Actor = null!;
}
