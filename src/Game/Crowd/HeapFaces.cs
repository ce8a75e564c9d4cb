using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Chooses at whom of a heap the player shall look: a few actors, who hurt the tower or climb, and of all others those who can show a whole
/// face between them. Everybody who is chosen keeps his place as long as he can: two would take turns.
/// </summary>
internal sealed class HeapFaces
{
    private const int MostBosses = 2, MostStrikers = 3, MostOnTop = 2, MostClimbers = 1;

    /// <summary>How far a walker's face reaches down and back, as parts of his body. It looks at the tower.</summary>
    private const float Chin = 0.35f, Ear = 0.6f;

    /// <summary>The part of a face without which it is none.</summary>
    private const float Lost = 0.4f;

    /// <summary>The part of the smaller one's body that two must share to be in each other's way.</summary>
    private const float Touch = 0.05f;

    /// <summary>What having been chosen before is worth, in units that somebody stands higher or lower.</summary>
    private const float Loyalty = 3;

    /// <summary>What a row nearer to the player is worth, in the same units.</summary>
    private const float RowInFront = 0.1f;

    private readonly List<Walker> walkers = [];
    private readonly HashSet<Entity> actors = [], faces = [];

    public bool IsActor(Entity walker) => actors.Contains(walker);

    public bool HasFace(Entity walker) => faces.Contains(walker);

    /// <summary>How many others overlap a walker as one sees them.</summary>
    /// <param name="seen">Where his body is shown.</param>
    public int Neighbours(Entity walker, in Bounds seen)
    {
        var count = 0;
        foreach (var other in walkers)
            if (other.Unit != walker && Shared(seen, other.Seen) > Touch * Math.Min(Area(seen), Area(other.Seen)))
                count++;
        return count;
    }

    public void Clear() => walkers.Clear();

    /// <param name="seen">Where his body is shown.</param>
    public void Add(Entity walker, in Bounds seen, WalkerStance stance)
    {
        var row = walker.GetComponent<SortingOrderComponent>()?.SortingOrder ?? 0;
        if (stance.IsBeforeBigOne)
            row += CrowdShadeSystem.StepBeforeBigOnes;
        var strikes = walker.ContainsMask<StopedByBarrierTagComponent>();
        var isOnTop = walker.TryGetComponent(out ContactInfoComponent? contacts) && contacts.Under.IsAliveAndNotDead() && !contacts.Above.IsAliveAndNotDead();
        walkers.Add(new Walker(walker, seen, row, stance.IsBoss, strikes, isOnTop, walker.ContainsMask<JumpingInProgressTagComponent>(),
            RowInFront * row + (strikes ? -seen.Min.Y : seen.Min.Y) + (actors.Contains(walker) ? Loyalty : 0),
            RowInFront * row + (faces.Contains(walker) ? Loyalty : 0)));
    }

    public void Choose()
    {
        actors.Clear();
        walkers.Sort(static (a, b) => b.Worth.CompareTo(a.Worth));
        Choose(actors, MostBosses, static one => one.IsBoss);
        Choose(actors, MostStrikers, static one => one.Strikes);
        Choose(actors, MostOnTop, static one => one.IsOnTop);
        Choose(actors, MostClimbers, static one => one.Climbs);

        faces.Clear();
        faces.UnionWith(actors);
        walkers.Sort(static (a, b) => b.WorthOfFace.CompareTo(a.WorthOfFace));
        Choose(faces, walkers.Count, static _ => true);
    }

    private void Choose(HashSet<Entity> chosen, int most, Predicate<Walker> isWanted)
    {
        foreach (var one in walkers)
        {
            if (most == 0)
                return;
            if (!isWanted(one) || chosen.Contains(one.Unit) || !LeavesFaces(one, chosen))
                continue;

            chosen.Add(one.Unit);
            most--;
        }
    }

    /// <summary>Whether neither he nor any of the chosen would lose his face.</summary>
    private bool LeavesFaces(in Walker one, HashSet<Entity> chosen)
    {
        foreach (var other in walkers)
            if ((Hides(other, one) || Hides(one, other)) && chosen.Contains(other.Unit))
                return false;
        return true;
    }

    /// <summary>A big one hides nobody small, for those come forward.</summary>
    private static bool Hides(in Walker front, in Walker back)
    {
        if (front.Row < back.Row || front.Seen.Size.Y > back.Seen.Size.Y + EnemyPlaces.Big)
            return false;

        var (min, size) = (back.Seen.Min, back.Seen.Size);
        var face = Bounds.Between(min + size * new Vector3(0, Chin, 0), min + size * new Vector3(Ear, 1, 1));
        return Shared(face, front.Seen) > Lost * Area(face);
    }

    private static float Shared(in Bounds a, in Bounds b)
    {
        var shared = Vector3.Min(a.Max, b.Max) - Vector3.Max(a.Min, b.Min);
        return shared is { X: > 0, Y: > 0 } ? shared.X * shared.Y : 0;
    }

    private static float Area(in Bounds bounds) => bounds.Size.X * bounds.Size.Y;

    private readonly record struct Walker(
        Entity Unit, Bounds Seen, int Row, bool IsBoss, bool Strikes, bool IsOnTop, bool Climbs, float Worth, float WorthOfFace);
}
