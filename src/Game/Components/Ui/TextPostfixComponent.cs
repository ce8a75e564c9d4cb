using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>What stands right behind the number of a widget.</summary>
public sealed class TextPostfixComponent : BaseComponent
{
    [Stored] private string postfix = "";

    public string Postfix => postfix;
}
