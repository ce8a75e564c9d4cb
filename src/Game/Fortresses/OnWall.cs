using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Pictures that lie over a part of a fortress, such as its cracks. When the fortress falls, they go where that part goes.</summary>
public sealed class OnWall : Script
{
    /// <summary>The part's name in the fortress's drawing.</summary>
    [Stored] private string part = "body";

    /// <summary>How high the rubble lies before the walls that sink behind it, and over how many units more their holes close.</summary>
    private const float Heap = 1.1f, Closing = 0.2f;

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

        var move = figure.MoveOf(part);
        Host.LocalPosition = new Vector3(Vector2.Transform(place.AsVector2(), move), place.Z);
        var above = Vector2.Transform(Host.Position.AsVector2(), figure.Host.Shift).Y - figure.Host.Position.Y - Heap;
        var (width, height) = (new Vector2(move.M11, move.M12).Length(), new Vector2(move.M21, move.M22).Length());
        Host.LocalRotation = Pose.FromDegrees(MathF.Atan2(-move.M21, move.M22) * 180 / MathF.PI);
        Host.Get<SpriteRenderer>()!.Colour = figure.Colour;
        Host.LocalScale = size * Math.Clamp(above / Closing, 0, 1) * new Vector3(MathF.CopySign(width, move.GetDeterminant()), height, 1);
    }
}
