using SceneEngine;
using ZeltFramework.Core;

namespace Components;

public sealed class TutorialSelectorViewReferenceComponent : BaseComponent
{
    public ObjectTemplate Selector = null!;
}
