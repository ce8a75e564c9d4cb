using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Input", "The entity gets the commands for all input actions")]
public sealed class InputListenerTagComponent : BaseComponent;
