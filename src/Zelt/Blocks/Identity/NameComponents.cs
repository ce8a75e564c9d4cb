using ZeltFramework.Core;

namespace Components;

[Documentation("Name", "Text", "Character", "What people call the unit, quest or the like")]
public sealed class NameComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultName = "";
}

[Documentation("Text", "Zelt", "A text, with the key under which its translations stand")]
public sealed class TextComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultText = "";
}
