using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Purchases", "On a purchase: the index of the template that the player buys; no code reads it")]
public sealed class SubjectHolderComponent : BaseComponent
{
    public int ActorContainerIndex;
}

[Documentation("Containers", "Zelt", "One entity template, from which systems create entities")]
public sealed class SingleContainerHolderComponent : BaseComponent
{
    public EntityContainer EntityContainer = null!;
}
