using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>What is still seen of a storey when it is sold: its picture tumbles into the bin.</summary>
internal static class SoldStorey
{
    public const float SecondsOfFall = SecondsToBin + SecondsInBin;

    private const float SecondsToBin = 0.24f, SecondsInBin = 0.26f;

    /// <summary>How high above the bin the storey turns to fall in, and how deep it falls, in world units.</summary>
    private const float Height = 1.25f, Depth = 0.45f;

    /// <summary>How large the storey is above the bin and in it. It has to fit in.</summary>
    private const float SizeAboveBin = 0.6f, SizeInBin = 0.25f;

    /// <param name="storey">Is gone at the end of the frame.</param>
    /// <param name="bin">The middle of the bin in the world.</param>
    public static void Fall(TowerBlockViewMonoComponent storey, Vector3 bin, Action landed)
    {
        storey.ShowSelection(false);
        storey.ShowOutline(false);
        var picture = Copy(storey.Host);
        var start = picture.Position;
        var above = bin + new Vector3(0, Height, 0);
        var bend = new Vector3(float.Lerp(start.X, above.X, 0.4f), Math.Max(start.Y, above.Y) + 0.2f * Vector3.Distance(start, above), 0);
        var size = storey.Host.LocalScale.X;
        picture.TweenPath([start, bend, above], SecondsToBin).Eased(Ease.InOutSine);
        picture.TweenScale(SizeAboveBin / size, SecondsToBin).Eased(Ease.InQuad);
        picture.TweenRotation(new Vector3(0, 0, 80), SecondsOfFall).OnComplete(() =>
        {
            picture.Destroy();
            landed();
        });
        new TweenSequence(picture).Wait(SecondsToBin).Call(() =>
        {
            picture.TweenPosition(bin - new Vector3(0, Depth, 0), SecondsInBin).Eased(Ease.InQuad);
            picture.TweenScale(SizeInBin / size, SecondsInBin).Eased(Ease.InQuad);
        });
    }

    /// <summary>Copies what is shown of this object and below it. The copy turns about the middle of the storey.</summary>
    private static SceneObject Copy(SceneObject body)
    {
        var scene = body.Engine.Scene;
        var picture = scene.Create("SoldStorey");
        picture.Position = body.ShownPosition + new Vector3(0, 0.6f * body.LocalScale.Y, 0);
        var shown = new List<Renderer>();
        body.GetAllInTree(shown, inactiveToo: false);
        foreach (var renderer in shown)
        {
            Renderer? copy = renderer switch
            {
                SpriteRenderer sprite => new SpriteRenderer { Sprite = sprite.Sprite },
                SkeletonRenderer figure => new SkeletonRenderer { Skeleton = figure.Skeleton, Skin = figure.Skin },
                _ => null,
            };
            if (copy is null)
                continue;

            var part = scene.Create(renderer.Host.Name, picture);
            (part.Position, part.Rotation, part.LocalScale) = (renderer.Host.ShownPosition, renderer.Host.Rotation, renderer.Host.WorldScale);
            (copy.SortingLayer, copy.SortingOrder, copy.Colour) = (renderer.SortingLayer, renderer.SortingOrder, renderer.Colour);
            part.Add(copy);
        }

        return picture;
    }
}
