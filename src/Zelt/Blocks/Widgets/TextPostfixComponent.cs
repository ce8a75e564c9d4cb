using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Text", "What stands right behind the number of a widget")]
public sealed class TextPostfixComponent : BaseComponent
{
    [Stored] private string postfix = "";

    public string Postfix => postfix;
}
