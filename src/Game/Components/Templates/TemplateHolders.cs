using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The index of the template that is bought.</summary>
public sealed class SubjectHolderComponent : BaseComponent
{
    public int ActorContainerIndex;
}

public sealed class SingleContainerHolderComponent : BaseComponent
{
    public EntityContainer EntityContainer = null!;
}
