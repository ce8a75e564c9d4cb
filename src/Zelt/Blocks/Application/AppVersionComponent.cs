using ZeltFramework.Core;

namespace Components;

[Documentation("Application", "A version number that is saved with the entity; no code compares it")]
public sealed class AppVersionComponent : BaseComponent
{
    [Field(0)] public int Version { get; set; } = 101;
}
