using SceneEngine;

namespace Components;

/// <summary>An icon that says on or off, such as the loudspeaker or a point of an upgrade bar.</summary>
public sealed class TogglePointMonoComponent : Script
{
    [Stored] private Image icon = null!;
    [Stored] private Sprite activeSprite = null!;
    [Stored] private Sprite inactiveSprite = null!;

    public void SetActive(bool isActive) => icon.Sprite = isActive ? activeSprite : inactiveSprite;
}
