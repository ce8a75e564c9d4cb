using ZeltFramework.Core;

namespace Components;

[Documentation("Name", "Text", "Character",
    "The name of the unit, quest or the like, and the key of its translations; no code reads the key")]
public sealed class NameComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultName = "";
}

[Documentation("Text", "Zelt", "A text, and the key of its translations; no code reads them")]
public sealed class TextComponent : BaseComponent
{
    public string LocalizationKey = "";
    public string DefaultText = "";
}
