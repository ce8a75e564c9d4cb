using ZeltFramework.Core;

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
