using System.Numerics;
using System.Runtime.InteropServices;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Collects where units go in this frame. They all move at the end, so that each decides by where the others stood before.
/// </summary>
internal sealed class CrowdMoves
{
    /// <summary>In world units per second.</summary>
    private const float CatchUp = 8;

    private readonly Dictionary<int, Move> moveContexts = new(256);

    public void Set(Entity unit, Vector2 place) => PlaceOf(unit) = place;

    public void SetX(Entity unit, float x) => PlaceOf(unit).X = x;

    /// <summary>Moves the unit quickly towards x, but not there at once: it would seem to vanish and appear elsewhere.</summary>
    public void Approach(Entity unit, float x, float delta)
    {
        var now = unit.GetPosition().X;
        SetX(unit, now + Math.Clamp(x - now, -CatchUp * delta, CatchUp * delta));
    }

    public void SetY(Entity unit, float y) => PlaceOf(unit).Y = y;

    public void Apply()
    {
        foreach (var move in moveContexts.Values)
        {
            if (move.Unit.IsAliveAndNotDead())
                move.Unit.GetTransform().Position = new Vector3(move.Place, 0);
        }

        Clear();
    }

    public void Clear() => moveContexts.Clear();

    /// <summary>The place where the unit will go. As long as nobody has changed it, that is where it stands now.</summary>
    private ref Vector2 PlaceOf(Entity unit)
    {
        ref var move = ref CollectionsMarshal.GetValueRefOrAddDefault(moveContexts, unit.Index, out var isThere);
        if (!isThere)
        {
            var position = unit.GetPosition();
            move = new Move { Unit = unit, Place = position.AsVector2() };
        }

        return ref move.Place;
    }

    private struct Move
    {
        public Entity Unit;
        public Vector2 Place;
    }
}
