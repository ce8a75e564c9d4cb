using SceneEngine;

namespace Components;

/// <summary>An icon with an on and an off state, such as the loudspeaker or a point in an upgrade bar.</summary>
public sealed class TogglePointMonoComponent : Script
{
    [Stored] private Image icon = null!;
    [Stored] private Sprite activeSprite = null!;
    [Stored] private Sprite inactiveSprite = null!;

    public void SetActive(bool isActive) => icon.Sprite = isActive ? activeSprite : inactiveSprite;
}
