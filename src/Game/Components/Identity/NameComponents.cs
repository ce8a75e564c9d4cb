using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>What people call the unit, quest or the like.</summary>
public sealed class NameComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultName = "";
}

public sealed class TextComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultText = "";
}

/// <summary>The index of the template that is bought.</summary>
public sealed class SubjectHolderComponent : BaseComponent
{
    public int ActorContainerIndex;
}

public sealed class SingleContainerHolderComponent : BaseComponent
{
    public EntityContainer EntityContainer = null!;
}
