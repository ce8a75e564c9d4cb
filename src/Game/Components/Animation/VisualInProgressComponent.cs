using ZeltFramework.Core;

namespace Components;

/// <summary>Something of the entity is still to be seen, such as its death, and it must not vanish before.</summary>
public sealed class VisualInProgressComponent : BaseComponent;
