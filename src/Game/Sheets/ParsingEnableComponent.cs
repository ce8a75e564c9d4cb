using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Database", "Whether the balance tables are read from the sheets at every start. Otherwise those of the templates hold.")]
public sealed class ParsingEnableComponent : BaseComponent
{
    [Stored] private bool enable = false;

    public bool Enable => enable;
}
