using Commands;
using ZeltFramework.Core;

namespace Components;

[Documentation("VisualQueue", "An animation of the entity, such as its death, is still playing, so the entity must not disappear yet")]
public sealed class VisualInProgressComponent : BaseComponent
{
    /// <summary>One entry for each owner of a running animation.</summary>
    public HashSet<VisualActionCommand> CurrentActionInProgress { get; } = [];
}
