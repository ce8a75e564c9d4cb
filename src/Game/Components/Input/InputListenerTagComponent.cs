using ZeltFramework.Core;

namespace Components;

/// <summary>The entity is told of every input action.</summary>
public sealed class InputListenerTagComponent : BaseComponent;
