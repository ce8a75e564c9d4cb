using SceneEngine;

namespace Components;

/// <summary>The guns for one storey, or a plus that stands for them.</summary>
public sealed class GunOffers : Script
{
    [Stored] private SceneObject row = null!;
    [Stored] private Button opener = null!;
    [Stored] private Image plus = null!;
    [Stored] private Colour affordable = Colour.White;
    [Stored] private Colour tooDear = Colour.White;

    /// <summary>In it lie the offers.</summary>
    public SceneObject Row => row;

    /// <summary>Opens the row.</summary>
    public Button Opener => opener;

    /// <summary>The row and the plus are never seen together, and neither while a gun is on its way.</summary>
    public void Show(bool isRowShown, bool isOpenerShown)
    {
        row.Active = isRowShown;
        opener.Host.Active = isOpenerShown;
        if (isOpenerShown)
            plus.Colour = HasAffordable() ? affordable : tooDear;
    }

    private bool HasAffordable()
    {
        for (var i = 0; i < row.Children.Count; i++)
        {
            if (row.Children[i].GetInTree<Button>() is { Interactable: true })
                return true;
        }

        return false;
    }
}
