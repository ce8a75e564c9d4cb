using ZeltFramework.Core;

namespace Components;

/// <remarks>The entity stays alive for some frames, so that other systems can show and reward its death.</remarks>
[Documentation("Tag", "Character", "On an entity that has died")]
public sealed class IsDeadTagComponent : BaseComponent
{
    private const int Frames = 3;

    /// <summary>The remaining frames until the entity is destroyed.</summary>
    public int FrameToDeath = Frames;

    public void Reset() => FrameToDeath = Frames;
}
