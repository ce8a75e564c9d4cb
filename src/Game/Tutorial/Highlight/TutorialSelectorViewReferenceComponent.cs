using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tutorial", "Player", "The marker that a tutorial shows; no system reads it")]
public sealed class TutorialSelectorViewReferenceComponent : BaseComponent
{
    public ObjectTemplate Selector = null!;
}
