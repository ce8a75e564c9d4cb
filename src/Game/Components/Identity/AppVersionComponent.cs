using ZeltFramework.Core;

namespace Components;

public sealed class AppVersionComponent : BaseComponent
{
    public int Version { get; set; } = 101;
}
