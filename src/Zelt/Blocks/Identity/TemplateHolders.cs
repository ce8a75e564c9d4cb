using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Purchases", "The index of the template that is bought")]
public sealed class SubjectHolderComponent : BaseComponent
{
    public int ActorContainerIndex;
}

[Documentation("Containers", "Zelt", "One entity template, for whoever makes entities from it")]
public sealed class SingleContainerHolderComponent : BaseComponent
{
    public EntityContainer EntityContainer = null!;
}
