using ZeltFramework.Core;

namespace Components;

[Documentation("Application", "The version of the game that wrote a save")]
public sealed class AppVersionComponent : BaseComponent
{
    [Field(0)] public int Version { get; set; } = 101;
}
