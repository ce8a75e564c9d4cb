using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

public sealed class IconVisualMonoComponent : VisualStyleSetterBase
{
    [Stored] private IconVisualStyleContainer[] visualStyles = [];
    [Stored] private Image iconImage = null!;

    public override void SetVisualStyle(int visualStyleId)
    {
        foreach (var style in visualStyles)
        {
            if (style.Id.Id != visualStyleId)
                continue;

            ApplyVisual(style);
            return;
        }
    }

    public void ApplyVisual(IconVisualStyleContainer style)
    {
        if (style.UseColor)
            iconImage.Colour = style.IconColor;
        if (style.UseSprite)
            iconImage.Sprite = style.IconSprite;
    }
}

public struct IconVisualStyleContainer
{
    public VisualStyleIdentifier Id;
    public bool UseColor;
    public Colour IconColor;
    public bool UseSprite;
    public Sprite? IconSprite;
}
