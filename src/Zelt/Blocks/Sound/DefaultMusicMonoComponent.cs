using SceneEngine;

namespace Components;

/// <summary>The music that the scene plays unless other music is requested.</summary>
public sealed class DefaultMusicMonoComponent : Script
{
    public AudioClip AudioClip = null!;
}
