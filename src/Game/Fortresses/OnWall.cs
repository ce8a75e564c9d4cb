using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Pictures that lie over a part of a fortress, such as its cracks. When the fortress falls, they go where that part goes.</summary>
public sealed class OnWall : Script
{
    /// <summary>The part's name in the fortress's drawing.</summary>
    [Stored] private string part = "body";

    /// <summary>The part of its fall after which a block of the broken wall has lost what was on it: all at once, just before the dust.</summary>
    private const float Lost = 0.9f;

    private SkeletonRenderer? figure;
    private Vector3 place, size;

    /// <summary>Puts copies of the pictures that are seen now on the fallen figure, whose object stands where the fortress stood.</summary>
    public void Keep(SkeletonRenderer fallen)
    {
        var pictures = new List<SpriteRenderer>();
        Host.GetAllInTree(pictures, inactiveToo: false);
        foreach (var picture in pictures)
        {
            var copy = fallen.Engine.Scene.Create(picture.Host.Name);
            copy.SetParent(fallen.Host);
            copy.Position = picture.Host.Position;
            copy.LocalScale = picture.Host.WorldScale;
            copy.Add(new SpriteRenderer { Sprite = picture.Sprite, SortingLayer = picture.SortingLayer, SortingOrder = picture.SortingOrder });
            copy.Add(new OnWall { part = part, figure = fallen, place = copy.LocalPosition, size = copy.LocalScale });
        }
    }

    protected override void Update()
    {
        if (figure is null)
            return;

        var move = figure.MoveOf(part, place.AsVector2(), out var fallen);
        Host.LocalPosition = new Vector3(Vector2.Transform(place.AsVector2(), move), place.Z);
        var (width, height) = (new Vector2(move.M11, move.M12).Length(), new Vector2(move.M21, move.M22).Length());
        Host.LocalRotation = Pose.FromDegrees(MathF.Atan2(-move.M21, move.M22) * 180 / MathF.PI);
        Host.Get<SpriteRenderer>()!.Colour = figure.Colour;
        var left = Math.Max(0, 1 - MathF.Pow(fallen / Lost, 5));
        Host.LocalScale = size * left * new Vector3(MathF.CopySign(width, move.GetDeterminant()), height, 1);
    }
}
