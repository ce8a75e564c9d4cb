using System.Numerics;
using System.Runtime.InteropServices;

namespace SceneEngine;

/// <summary>
/// Moves the scene's bodies, stops them at solid colliders and reports contacts. Searches look for
/// colliders at their current places and replace the content of the caller's list.
/// </summary>
/// <remarks>
/// Walkers in a row stand edge to edge, so colliders count as touching sideways a little before
/// they overlap. A trigger that only stands on another collider does not touch it.
/// </remarks>
public sealed class Bodies
{
    /// <summary>A contact lasts until the two are farther apart than this.</summary>
    internal const float PartingGap = 0.1f;

    private const float SidewaysGap = 0.05f, LeastHeight = 0.01f;

    // The speed that a body with gravity 1 gains in a second.
    private static readonly Vector2 Gravity = new(0, -9.81f);

    private readonly Settings settings;
    private readonly Scene scene;
    private readonly ContactReports reports;
    private readonly List<Body> bodies = [];
    private readonly List<Collider2D> colliders = [];
    private readonly List<Extent> extents = [];
    private readonly List<Collider2D> walls = [];
    private readonly Outline circle = new(), way = new();
    private uint lastId;
    private int knownTree;

    internal Bodies(Settings settings, Scene scene, EngineLog log)
    {
        this.settings = settings;
        this.scene = scene;
        reports = new ContactReports(settings, log);
    }

    public void InCircle(Vector2 middle, float radius, ContactFilter2D filter, List<Collider2D> found)
    {
        circle.PlaceCircle(middle, radius);
        Search(circle, filter, found);
    }

    public void AtPoint(Vector2 point, ContactFilter2D filter, List<Collider2D> found) => InCircle(point, 0, filter, found);

    /// <summary>Finds all colliders that a circle meets on its way from one point to the other.</summary>
    public void OnWay(Vector2 from, Vector2 to, float radius, ContactFilter2D filter, List<Collider2D> found)
    {
        way.Place([from, to], radius, Matrix4x4.Identity);
        Search(way, filter, found);
    }

    /// <summary>Finds all colliders that overlap this one, except those of the same body.</summary>
    public void InCollider(Collider2D collider, ContactFilter2D filter, List<Collider2D> found)
    {
        Search(collider.Outline, filter, found);
        var body = collider.Body;
        for (var i = found.Count - 1; i >= 0; i--)
            if (found[i] == collider || body is not null && found[i].Body == body)
                found.RemoveAt(i);
    }

    /// <summary>Finds all colliders on the line, the nearest to its start first.</summary>
    public void OnLine(Vector2 from, Vector2 to, ContactFilter2D filter, List<LineHit> found)
    {
        found.Clear();
        var (min, max) = (Vector2.Min(from, to), Vector2.Max(from, to));
        foreach (var collider in colliders)
        {
            if (!Passes(collider, filter))
                continue;

            var outline = collider.Outline;
            if (max.X < outline.Min.X || min.X > outline.Max.X || max.Y < outline.Min.Y || min.Y > outline.Max.Y)
                continue;

            if (outline.IsCrossed(from, to - from, out var part))
                found.Add(new LineHit(collider, part));
        }

        found.Sort(static (a, b) => a.Part != b.Part ? a.Part.CompareTo(b.Part) : a.Collider.Id.CompareTo(b.Collider.Id));
    }

    internal void Add(Body body)
    {
        if (!body.IsListed)
            bodies.Add(body);
        body.IsListed = true;
        knownTree = -1;
    }

    /// <returns>The collider's id until it is switched off.</returns>
    internal uint Add(Collider2D collider)
    {
        collider.Carrier = collider.Body;
        if (!collider.IsListed)
            colliders.Add(collider);
        collider.IsListed = true;
        return ++lastId;
    }

    internal void Step(float seconds)
    {
        bodies.RemoveAll(static body => !body.Host.Exists);
        colliders.RemoveAll(static collider => !(collider.IsListed = collider.IsRunning));
        if (knownTree != scene.TreeNumber)
        {
            foreach (var collider in colliders)
                collider.Carrier = collider.Body;
            knownTree = scene.TreeNumber;
        }

        foreach (var body in bodies)
            if (body.IsRunning)
                body.Step(Gravity, seconds);
        PushOut();
        Sort();
        FindContacts();
        reports.Deliver();
    }

    /// <summary>Moves bodies out of the solid colliders that they give way to.</summary>
    private void PushOut()
    {
        var lightest = float.PositiveInfinity;
        foreach (var body in bodies)
            if (!body.IsKinematic)
                lightest = MathF.Min(lightest, body.Mass);
        walls.Clear();
        foreach (var collider in colliders)
            if (!collider.IsTrigger && (collider.Carrier is not { IsKinematic: false } body || body.Mass > lightest))
                walls.Add(collider);
        if (walls.Count == 0)
            return;

        foreach (var collider in colliders)
        {
            if (collider.IsTrigger || collider.Carrier is not { IsKinematic: false } body)
                continue;

            foreach (var wall in walls)
            {
                if (!body.GivesWayTo(wall.Carrier) || !settings.Meet(collider.Host.Layer, wall.Host.Layer))
                    continue;

                Outline outline = collider.Outline, solid = wall.Outline;
                if (!outline.BoxMeets(solid))
                    continue;

                var gap = outline.GapTo(solid, out var away);
                if (gap < 0)
                    body.PushOut(away, -gap);
            }
        }
    }

    /// <summary>Sorts the colliders by their left edges and notes their extents.</summary>
    private void Sort()
    {
        CollectionsMarshal.SetCount(this.extents, colliders.Count);
        var extents = CollectionsMarshal.AsSpan(this.extents);
        for (var i = 0; i < extents.Length; i++)
        {
            var extent = new Extent(colliders[i]);
            // Colliders rarely overtake each other between two steps, so the list is almost sorted and each finds its place quickly.
            var place = i;
            for (; place > 0 && extent.IsBefore(extents[place - 1]); place--)
                extents[place] = extents[place - 1];
            extents[place] = extent;
        }

        for (var i = 0; i < extents.Length; i++)
            colliders[i] = extents[i].Collider;
    }

    private void FindContacts()
    {
        reports.StartStep();
        var extents = CollectionsMarshal.AsSpan(this.extents);
        for (var i = 0; i < extents.Length; i++)
        {
            ref readonly var extent = ref extents[i];
            for (var j = i + 1; j < extents.Length && extents[j].Min.X <= extent.Max.X + PartingGap; j++)
            {
                ref readonly var other = ref extents[j];
                if (other.Min.Y > extent.Max.Y + PartingGap || extent.Min.Y > other.Max.Y + PartingGap)
                    continue;

                if (!settings.Meet(extent.Layer, other.Layer))
                    continue;

                var (a, b) = (extent.Collider, other.Collider);
                if (a.Carrier is not null && a.Carrier == b.Carrier)
                    continue;

                if (Touch(a, b, SidewaysGap))
                    reports.Touch(a, b);
                else if (Touch(a, b, PartingGap))
                    reports.StayNear(a, b);
            }
        }
    }

    private static bool Touch(Collider2D a, Collider2D b, float gap)
    {
        Outline first = a.Outline, second = b.Outline;
        bool areSolid = !a.IsTrigger && !b.IsTrigger, areUpright = first.IsUpright && second.IsUpright;
        var above = areSolid ? gap : areUpright ? -LeastHeight : 0;
        if (first.Min.X > second.Max.X + gap || second.Min.X > first.Max.X + gap)
            return false;

        if (first.Min.Y >= second.Max.Y + above || second.Min.Y >= first.Max.Y + above)
            return false;

        return areUpright || first.GapTo(second, out _) <= (areSolid ? gap : 0);
    }

    private void Search(Outline outline, ContactFilter2D filter, List<Collider2D> found)
    {
        found.Clear();
        foreach (var collider in colliders)
            if (Passes(collider, filter) && outline.Overlaps(collider.Outline))
                found.Add(collider);
    }

    private static bool Passes(Collider2D collider, ContactFilter2D filter) =>
        collider.IsRunning && (filter.Layers >> collider.Host.Layer & 1) != 0 && (filter.UseTriggers || !collider.IsTrigger);

    /// <summary>A collider's box and layer in this step, copied for quick access.</summary>
    private readonly struct Extent(Collider2D collider)
    {
        public readonly Vector2 Min = collider.Outline.Min, Max = collider.Outline.Max;
        public readonly int Layer = collider.Host.Layer;
        public readonly Collider2D Collider = collider;

        public bool IsBefore(in Extent other) => Min.X < other.Min.X || Min.X == other.Min.X && Collider.Id < other.Collider.Id;
    }
}
