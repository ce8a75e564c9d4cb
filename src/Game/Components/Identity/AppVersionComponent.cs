using ZeltFramework.Core;

namespace Components;

[Documentation("Application", "The version of the game that wrote a save")]
public sealed class AppVersionComponent : BaseComponent
{
    public int Version { get; set; } = 101;
}
