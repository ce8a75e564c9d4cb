using SceneEngine;

namespace Components;

/// <summary>The guns on sale for one storey, or a plus that opens them.</summary>
public sealed class GunOffers : Script
{
    /// <summary>Offers of this size end below the row of a gun on the next storey.</summary>
    private const float SizeBelowRow = 0.75f;

    [Stored] private SceneObject row = null!;
    [Stored] private Button opener = null!;
    [Stored] private Image plus = null!;
    [Stored] private Colour affordable = Colour.White;
    [Stored] private Colour tooDear = Colour.White;

    /// <summary>Holds the guns on sale.</summary>
    public SceneObject Row => row;

    /// <summary>The plus, which opens the row.</summary>
    public Button Opener => opener;

    /// <summary>Shows the row, the plus, or neither of them while a gun is on its way.</summary>
    public void Show(bool isRowShown, bool isOpenerShown)
    {
        row.Active = isRowShown;
        opener.Host.Active = isOpenerShown;
        if (isOpenerShown)
            plus.Colour = HasAffordable() ? affordable : tooDear;
    }

    /// <summary>
    /// Makes the offers smaller when there are more than the row has room for. Below the row of a gun they are small and without names.
    /// </summary>
    public void Fit(bool isRowAbove)
    {
        if (row.Children.Count == 0)
            return;

        var needed = -row.Get<LayoutGroup>()!.Spacing;
        foreach (var offer in row.Children)
        {
            needed += offer.Get<CanvasRect>()!.Size.X + row.Get<LayoutGroup>()!.Spacing;
            offer.Get<GunFacts>()?.ShowName(!isRowAbove);
        }

        var scale = Math.Min(isRowAbove ? SizeBelowRow : 1, row.Get<CanvasRect>()!.Size.X / needed);
        row.LocalScale = new(scale, scale, 1);
    }

    public bool HasAffordable()
    {
        for (var i = 0; i < row.Children.Count; i++)
        {
            if (row.Children[i].GetInTree<Button>() is { Interactable: true })
                return true;
        }

        return false;
    }
}
