using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Where the living enemies are that others make room for. Looked up once in a frame: there may be a hundred of them, and each asks.
/// </summary>
internal sealed class EnemyPlaces
{
    /// <summary>By how much a big one's body is higher than those of small ones, in units.</summary>
    public const float Big = 0.45f;

    /// <summary>How much room a face needs before something that is shown over it, in units.</summary>
    private const float HalfOfFace = 0.6f, HeightOfFace = 1.4f, Gap = 0.2f;

    [ThreadStatic] private static EnemyPlaces? last;

    private readonly GameEngine engine = GameEngine.Current;
    private readonly EntitiesFilter enemies = EntityManager.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>());
    private readonly List<(SceneObject Place, Bounds Body)> bodies = [];
    private int frame = -1;

    public static EnemyPlaces Now
    {
        get
        {
            if (last?.engine != GameEngine.Current)
                last = new EnemyPlaces();
            if (last.frame != last.engine.Clock.Frame)
                last.Look();
            return last;
        }
    }

    /// <summary>All who are big beside the smallest one.</summary>
    public List<(SceneObject Place, Bounds Body)> BigOnes { get; } = [];

    public List<FlyerStance> Flyers { get; } = [];

    public List<Vector2> Fortresses { get; } = [];

    /// <summary>Just above the faces of those who walk.</summary>
    public List<Vector2> Faces { get; } = [];

    /// <summary>Raises a place above the faces of the whole heap, if there is one.</summary>
    public Vector2 OverHeap(Vector2 place)
    {
        for (var i = 0; i < Faces.Count; i++)
        {
            var (face, above) = (Faces[i], Faces[i].Y + Gap);
            if (above <= place.Y || MathF.Abs(face.X - place.X) > HalfOfFace || face.Y > place.Y + HeightOfFace)
                continue;

            place.Y = above;
            i = -1; // who was too high before may be in the way now
        }

        return place;
    }

    private void Look()
    {
        frame = engine.Clock.Frame;
        bodies.Clear();
        BigOnes.Clear();
        Flyers.Clear();
        Faces.Clear();
        Fortresses.Clear();
        var smallest = float.MaxValue;
        foreach (var enemy in enemies)
        {
            if (enemy.AsActor()?.SceneObject is not { } place)
                continue;

            if (enemy.ContainsMask<FortressTagComponent>())
            {
                Fortresses.Add(place.Position.AsVector2());
                continue;
            }

            if (enemy.TryGetBodyBounds(out var body))
            {
                bodies.Add((place, body));
                smallest = Math.Min(smallest, body.Size.Y);
            }

            if (place.Get<FlyerStance>() is { } flyer)
                Flyers.Add(flyer);
            else if (enemy.GetComponent<HealthBarPlaceProviderComponent>()?.HealthBarPlace is { } bar)
                Faces.Add(bar.Host.ShownPosition.AsVector2());
        }

        foreach (var one in bodies)
            if (one.Body.Size.Y > smallest + Big)
                BigOnes.Add(one);
    }
}
