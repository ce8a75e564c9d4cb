using Commands;
using ZeltFramework.Core;

namespace Components;

[Documentation("VisualQueue", "Something of the entity is still to be seen, such as its death, and it must not vanish before")]
public sealed class VisualInProgressComponent : BaseComponent
{
    /// <summary>One entry for each owner, when several run at the same time.</summary>
    public HashSet<VisualActionCommand> CurrentActionInProgress { get; } = [];
}
