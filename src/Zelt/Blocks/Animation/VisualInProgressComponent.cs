using Commands;
using ZeltFramework.Core;

namespace Components;

[Documentation("VisualQueue", "Something of the entity is still to be seen, such as its death, and it must not vanish before")]
public sealed class VisualInProgressComponent : BaseComponent
{
    /// <summary>Where several act at once, one for each of them.</summary>
    public HashSet<VisualActionCommand> CurrentActionInProgress { get; } = [];
}
