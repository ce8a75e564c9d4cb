using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Shows what a gun is good for where it is sold: its name, how far it reaches and whom it hits.</summary>
public sealed class GunFacts : VisualStyleSetterBase
{
    /// <summary>In design pixels.</summary>
    private const float LineOfName = 42;

    private const float AlphaWhileTooDear = 0.7f;

    [Stored] private Label? kind = null;

    /// <summary>What the name and all else lies on.</summary>
    [Stored] private CanvasRect? plate = null;

    /// <summary>Shows whom the gun hits.</summary>
    [Stored] private Image? prey = null;

    /// <summary>How the pictures of guns move, each below the name of its gun.</summary>
    [Stored] private SceneObject? acts = null;

    /// <summary>The picture that they move.</summary>
    [Stored] private SceneObject? picture = null;

    private UiTweener? act;

    public Vector2 Size => plate?.Size ?? Vector2.Zero;

    /// <param name="gun">The gun's template.</param>
    public void Show(EntityContainer gun)
    {
        act = acts?.Find(gun.Name)?.Get<UiTweener>();
        var offer = gun.GetComponent<WeaponOfferComponent>();
        if (prey is not null && offer is not null)
            prey.Sprite = offer.Prey;
        if (kind is not null)
            kind.Text = offer?.Makes.FirstOrDefault(make => make.Dress == Engine.Wardrobe.Dress).Name
                ?? gun.GetComponent<NameComponent>()?.DefaultName ?? "";
    }

    /// <summary>Shows the gun's name, or makes the plate lower by its line.</summary>
    public void ShowName(bool isShown)
    {
        if (kind is null || plate is null || kind.Host.Active == isShown)
            return;

        kind.Host.Active = isShown;
        var growth = isShown ? LineOfName : -LineOfName;
        var shift = new Vector3(0, growth / 2, 0);
        plate.Size += new Vector2(0, growth);
        foreach (var part in plate.Host.Children)
            part.LocalPosition -= shift;
    }

    /// <summary>Lets the gun's picture move, and its facts stand out, while the player can pay for the gun.</summary>
    public override void SetVisualStyle(int visualStyleId)
    {
        var isOffered = visualStyleId == VisualStyleIdentifierMap.Active;
        if (kind is not null)
            kind.Alpha = isOffered ? 1 : AlphaWhileTooDear;
        if (plate?.Host.Get<Image>() is { } card)
            card.Alpha = isOffered ? 1 : AlphaWhileTooDear;
        if (act is null || act.IsPlaying == isOffered)
            return;

        if (isOffered)
        {
            act.Play();
            return;
        }

        act.Stop();
        if (picture is not null)
            picture.LocalScale = Vector3.One;
    }
}
