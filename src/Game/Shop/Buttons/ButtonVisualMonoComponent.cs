using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

public sealed class ButtonVisualMonoComponent : VisualStyleSetterBase
{
    [Stored] private ButtonVisualStyleContainer[] visualStyles = [];
    [Stored] private Label priceText = null!;
    [Stored] private Image buttonImage = null!;
    [Stored] private Image currencyIcon = null!;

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

    public void ApplyVisual(ButtonVisualStyleContainer style)
    {
        priceText.Edge = style.PriceTextMaterial;
        currencyIcon.Sprite = style.CurrencyIcon;
        buttonImage.Sprite = style.ButtonSprite;
        priceText.Colour = style.TextColor;
    }
}

public struct ButtonVisualStyleContainer()
{
    public VisualStyleIdentifier Id = null!;

    /// <summary>Without it, no currency is shown.</summary>
    public Sprite? CurrencyIcon;

    /// <summary>The colour around the price's letters.</summary>
    public Colour PriceTextMaterial = Colour.Ink;

    public Colour TextColor = Colour.White;

    /// <summary>Without it, the price is shown without a button around it.</summary>
    public Sprite? ButtonSprite;
}
