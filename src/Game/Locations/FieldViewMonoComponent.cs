using SceneEngine;

namespace Components;

/// <summary>Holds the picture whose bounds are the battle field.</summary>
public sealed class FieldViewMonoComponent : Script
{
    [Stored] private SpriteRenderer fieldRenderer = null!;

    public SpriteRenderer SpriteRenderer => fieldRenderer;
}
