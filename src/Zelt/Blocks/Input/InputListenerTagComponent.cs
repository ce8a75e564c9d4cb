using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Input", "The entity is told of every input action")]
public sealed class InputListenerTagComponent : BaseComponent;
