using ZeltFramework.Core;

namespace Components;

/// <remarks>The entity lives on for some frames, so that its death can be seen and paid for.</remarks>
[Documentation("Tag", "Character", "On an entity that has died")]
public sealed class IsDeadTagComponent : BaseComponent
{
    private const int Frames = 3;

    /// <summary>How many frames are left.</summary>
    public int FrameToDeath = Frames;

    public void Reset() => FrameToDeath = Frames;
}
