using System.Runtime.InteropServices;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Finds units that overlap, since they came in where others stood or lost their neighbour, and lines them up behind each other.
/// </summary>
internal sealed class CrowdOrder
{
    private const float LeastWidth = 0.1f;
    private const float LeastHeight = 0.25f;

    private readonly List<Place> places = new(256);

    public void Restore(EntitiesFilter movedByCrowd)
    {
        places.Clear();
        foreach (var unit in movedByCrowd)
        {
            if (!unit.ContainsMask<FallingInProgressTagComponent>() && unit.TryGetBodyBounds(out var body))
                places.Add(new Place(unit, body.Min.X, body.Max.X, body.Min.Y, body.Max.Y));
        }

        places.Sort(static (a, b) => a.Left != b.Left ? a.Left.CompareTo(b.Left) : a.Unit.Index.CompareTo(b.Unit.Index));
        var sorted = CollectionsMarshal.AsSpan(places);
        for (var i = 0; i < sorted.Length; i++)
        {
            ref readonly var left = ref sorted[i];
            for (var j = i + 1; j < sorted.Length && sorted[j].Left < left.Right - LeastWidth; j++)
            {
                ref readonly var right = ref sorted[j];
                if (MathF.Min(left.Top, right.Top) - MathF.Max(left.Bottom, right.Bottom) > LeastHeight && left.Unit.IsOnLineOf(right.Unit))
                    Separate(left.Unit, right.Unit);
            }
        }
    }

    private static void Separate(Entity left, Entity right)
    {
        var (first, second) = (left.GetComponent<ContactInfoComponent>(), right.GetComponent<ContactInfoComponent>());
        if (!second.Left.Is(left) && !first.Left.Is(right))
            second.StandBehind(left.GetAliveEntity());
    }

    private readonly record struct Place(Entity Unit, float Left, float Right, float Bottom, float Top);
}
