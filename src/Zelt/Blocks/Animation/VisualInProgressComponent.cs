using Commands;
using ZeltFramework.Core;

namespace Components;

[Documentation("VisualQueue",
    "An animation of the entity, such as an attack or its death, is still playing, and other systems wait for its end")]
public sealed class VisualInProgressComponent : BaseComponent
{
    /// <summary>Always empty: what counts is that the entity has this component.</summary>
    public HashSet<VisualActionCommand> CurrentActionInProgress { get; } = [];
}
