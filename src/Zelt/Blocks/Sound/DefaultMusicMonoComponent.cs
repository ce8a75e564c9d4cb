using SceneEngine;

namespace Components;

/// <summary>What the scene plays unless somebody asks for other music.</summary>
public sealed class DefaultMusicMonoComponent : Script
{
    public AudioClip AudioClip = null!;
}
