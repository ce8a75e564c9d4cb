using ZeltFramework.Core;

namespace Components;

/// <remarks>The entity itself stays for a moment, so that other systems can show and reward its death.</remarks>
[Documentation("Tag", "Character", "On an entity that has died")]
public sealed class IsDeadTagComponent : BaseComponent
{
    private const int Frames = 3;

    /// <summary>The remaining frames until the entity is destroyed, for a system that counts them down.</summary>
    public int FrameToDeath = Frames;

    public void Reset() => FrameToDeath = Frames;
}
