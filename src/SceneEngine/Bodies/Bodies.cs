using System.Numerics;
using System.Runtime.InteropServices;

namespace SceneEngine;

/// <summary>
/// Moves the scene's bodies, stops them at solid colliders and reports who touches whom. Searches see every collider where
/// its object is now and replace what the caller's list held.
/// </summary>
/// <remarks>Walkers stand flush in a row, so boxes touch sideways before they overlap. Who only stands on another doesn't touch him.</remarks>
public sealed class Bodies
{
    private const float SidewaysGap = 0.05f, PartingGap = 0.1f, LeastHeight = 0.01f;

    private readonly Settings _settings;
    private readonly Scene _scene;
    private readonly ContactReports _reports;
    private readonly List<Body> _bodies = [];
    // Sorted by the left edge in each step.
    private readonly List<Collider2D> _colliders = [];
    private readonly List<Collider2D> _walls = [];
    private readonly Outline _circle = new();
    private uint _lastId;
    private int _knownTree;

    internal Bodies(Settings settings, Scene scene, EngineLog log)
    {
        _settings = settings;
        _scene = scene;
        _reports = new ContactReports(settings, log);
    }

    /// <summary>What a body with gravity 1 gains in a second.</summary>
    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    public void InCircle(Vector2 middle, float radius, ContactFilter2D filter, List<Collider2D> found)
    {
        _circle.PlaceCircle(middle, radius);
        Search(_circle, filter, found);
    }

    public void AtPoint(Vector2 point, ContactFilter2D filter, List<Collider2D> found) => InCircle(point, 0, filter, found);

    /// <summary>All that the collider overlaps, without those that belong to the same body.</summary>
    public void InCollider(Collider2D collider, ContactFilter2D filter, List<Collider2D> found)
    {
        Search(collider.Outline, filter, found);
        var body = collider.Body;
        for (int i = found.Count - 1; i >= 0; i--)
            if (found[i] == collider || body != null && found[i].Body == body) found.RemoveAt(i);
    }

    /// <summary>All that lies on the line, the nearest to its start first.</summary>
    public void OnLine(Vector2 from, Vector2 to, ContactFilter2D filter, List<LineHit> found)
    {
        found.Clear();
        var (min, max) = (Vector2.Min(from, to), Vector2.Max(from, to));
        foreach (var collider in _colliders)
        {
            if (!Passes(collider, filter)) continue;
            var outline = collider.Outline;
            if (max.X < outline.Min.X || min.X > outline.Max.X || max.Y < outline.Min.Y || min.Y > outline.Max.Y) continue;
            if (outline.IsCrossed(from, to - from, out float part)) found.Add(new LineHit(collider, from + (to - from) * part, part));
        }
        found.Sort(static (a, b) => a.Part != b.Part ? a.Part.CompareTo(b.Part) : a.Collider.Id.CompareTo(b.Collider.Id));
    }

    internal void Add(Body body)
    {
        _bodies.Add(body);
        _knownTree = -1;
    }

    /// <returns>The number that the collider has until it is switched off.</returns>
    internal uint Add(Collider2D collider)
    {
        collider.Carrier = collider.Body;
        if (!collider.IsListed) _colliders.Add(collider);
        collider.IsListed = true;
        return ++_lastId;
    }

    internal void Step(float seconds)
    {
        _bodies.RemoveAll(static body => !body.Host.Exists);
        _colliders.RemoveAll(static collider => !(collider.IsListed = collider.IsRunning));
        if (_knownTree != _scene.TreeNumber)
        {
            foreach (var collider in _colliders) collider.Carrier = collider.Body;
            _knownTree = _scene.TreeNumber;
        }
        foreach (var body in _bodies)
            if (body.IsRunning) body.Step(Gravity, seconds);
        PushOut();
        Sort();
        FindContacts();
        _reports.Deliver();
    }

    /// <summary>Moves bodies out of the solid colliders that they give way to.</summary>
    private void PushOut()
    {
        float lightest = float.PositiveInfinity;
        foreach (var body in _bodies)
            if (!body.IsKinematic) lightest = MathF.Min(lightest, body.Mass);
        _walls.Clear();
        foreach (var collider in _colliders)
            if (!collider.IsTrigger && (collider.Carrier is not { IsKinematic: false } body || body.Mass > lightest)) _walls.Add(collider);
        if (_walls.Count == 0) return;
        foreach (var collider in _colliders)
        {
            if (collider.IsTrigger || collider.Carrier is not { IsKinematic: false } body) continue;
            foreach (var wall in _walls)
            {
                if (!body.GivesWayTo(wall.Carrier) || !_settings.Meet(collider.Host.Layer, wall.Host.Layer)) continue;
                Outline outline = collider.Outline, solid = wall.Outline;
                if (!outline.BoxMeets(solid)) continue;
                float gap = outline.GapTo(solid, out var away);
                if (gap < 0) body.PushOut(away, -gap);
            }
        }
    }

    // Hardly anybody overtakes anybody between two steps, so each finds its place after a few looks.
    private void Sort()
    {
        var colliders = CollectionsMarshal.AsSpan(_colliders);
        for (int i = 1; i < colliders.Length; i++)
        {
            var collider = colliders[i];
            int place = i;
            for (; place > 0 && IsBefore(collider, colliders[place - 1]); place--) colliders[place] = colliders[place - 1];
            colliders[place] = collider;
        }

        static bool IsBefore(Collider2D a, Collider2D b)
        {
            float left = a.Outline.Min.X, otherLeft = b.Outline.Min.X;
            return left < otherLeft || left == otherLeft && a.Id < b.Id;
        }
    }

    private void FindContacts()
    {
        _reports.StartStep();
        for (int i = 0; i < _colliders.Count; i++)
        {
            var collider = _colliders[i];
            float reach = collider.Outline.Max.X + PartingGap;
            for (int j = i + 1; j < _colliders.Count && _colliders[j].Outline.Min.X <= reach; j++)
            {
                var other = _colliders[j];
                if (!_settings.Meet(collider.Host.Layer, other.Host.Layer)) continue;
                if (collider.Carrier != null && collider.Carrier == other.Carrier) continue;
                if (Touch(collider, other, SidewaysGap)) _reports.Touch(collider, other);
                else if (Touch(collider, other, PartingGap)) _reports.StayNear(collider, other);
            }
        }
    }

    private static bool Touch(Collider2D a, Collider2D b, float gap)
    {
        Outline first = a.Outline, second = b.Outline;
        bool areSolid = !a.IsTrigger && !b.IsTrigger, areUpright = first.IsUpright && second.IsUpright;
        float above = areSolid ? gap : areUpright ? -LeastHeight : 0;
        if (first.Min.X > second.Max.X + gap || second.Min.X > first.Max.X + gap) return false;
        if (first.Min.Y >= second.Max.Y + above || second.Min.Y >= first.Max.Y + above) return false;
        return areUpright || first.GapTo(second, out _) <= (areSolid ? gap : 0);
    }

    private void Search(Outline outline, ContactFilter2D filter, List<Collider2D> found)
    {
        found.Clear();
        foreach (var collider in _colliders)
            if (Passes(collider, filter) && outline.Overlaps(collider.Outline)) found.Add(collider);
    }

    private static bool Passes(Collider2D collider, ContactFilter2D filter) =>
        collider.IsRunning && (filter.Layers >> collider.Host.Layer & 1) != 0 && (filter.UseTriggers || !collider.IsTrigger);
}
