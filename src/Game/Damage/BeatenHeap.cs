using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// The enemies that lie before the last ruin until the comic covers them. One of each kind, so that no two lie there alike. All
/// others are blown away.
/// </summary>
internal sealed class BeatenHeap
{
    private const float SecondsOfFlight = 0.7f, Rise = 2.2f, SecondsToGo = 0.7f;

    /// <summary>Height above the feet of the point around which a figure turns.</summary>
    private const float Middle = 0.55f;

    /// <summary>Whose drawing is higher than this is a giant.</summary>
    private const float Giant = 1.8f;

    private static readonly Bed GiantBed = new(-2.75f, 0, 4, 1, Behind: 1);

    /// <summary>In the order in which they are taken. The first one is on top, but not on the giant's face.</summary>
    private static readonly Bed[]
        OnGiant = [new(-3.1f, 1.25f, 16, -1), new(-1.15f, 0, -10, -1), new(-3.9f, 0, 14, 1)],
        OnRoad = [new(-2.3f, 0.7f, 22, -1, Behind: 1), new(-1.6f, 0, -6, 1), new(-3, 0, 8, -1), new(-4, 0, -10, 1)];

    private readonly List<Skeleton> lying = [];
    private readonly Queue<Bed> free = new();
    private Vector3 ruin;
    private bool awaitsGiant;

    /// <param name="ruin">The left end of the last fortress, on the road.</param>
    /// <param name="enemies">All who are beaten with it.</param>
    public void Begin(Vector3 ruin, EntitiesFilter enemies)
    {
        this.ruin = ruin;
        awaitsGiant = false;
        foreach (var enemy in enemies)
            awaitsGiant |= enemy.AsActor().SceneObject.GetInTree<SkeletonRenderer>() is { } figure && IsGiant(figure);
        lying.Clear();
        free.Clear();
        foreach (var bed in awaitsGiant ? OnGiant : OnRoad)
            free.Enqueue(bed);
    }

    /// <summary>Throws a figure that begins to die onto the heap. False when there is no room for it.</summary>
    /// <param name="length">Seconds that its dying animation takes at normal speed.</param>
    public bool Take(Actor enemy, SkeletonRenderer figure, float length)
    {
        Bed bed;
        if (IsGiant(figure))
        {
            if (!awaitsGiant)
                return false;

            awaitsGiant = false;
            bed = GiantBed;
        }
        else if (lying.Contains(figure.Skeleton!) || !free.TryDequeue(out bed))
        {
            return false;
        }

        lying.Add(figure.Skeleton!);
        var (body, start) = (figure.Host, figure.Host.Position);
        var place = ruin + new Vector3(bed.Place, bed.Height + (body.Get<HurledMonoComponent>()?.Lying ?? 0), 0);
        body.TweenValue(0, 1, SecondsOfFlight, part =>
        {
            var angle = part * (360 + bed.Angle);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            body.Position = Vector3.Lerp(start, place, part) + new Vector3(Middle * sin, Middle * (1 - cos) + Rise * 4 * part * (1 - part), 0);
            body.LocalRotation = Pose.FromDegrees(angle);
            body.LocalScale = body.LocalScale with { X = bed.Side * MathF.Abs(body.LocalScale.X) };
        });
        figure.SortingOrder = Fallen.SortingOrder - bed.Behind;
        Fallen.Stay(figure, length);
        enemy.SceneObject.GetInTree<RoadShadowMonoComponent>()?.Fade(0);
        return true;
    }

    /// <summary>Lets a figure for which there is no room go before the dust has settled.</summary>
    /// <param name="length">Seconds that its dying animation takes at normal speed.</param>
    public static void Clear(SkeletonRenderer figure, float length) => figure.SkipAhead(Math.Max(0, length - SecondsToGo));

    private static bool IsGiant(SkeletonRenderer figure) => figure.Skeleton!.Figure.Size.Y > Giant;

    /// <param name="Place">From the ruin's left end.</param>
    /// <param name="Height">Above the road.</param>
    /// <param name="Angle">In degrees, besides how the figure falls.</param>
    /// <param name="Side">1 as it was drawn, -1 mirrored.</param>
    /// <param name="Behind">How many rows of others lie before it.</param>
    private readonly record struct Bed(float Place, float Height, float Angle, int Side, int Behind = 0);
}
