using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace Components;

/// <summary>The blow that ends a battle throws the hero out of it. It hops along the road before the tower, and stays there.</summary>
public sealed class LostHelmet : Script, IStartOnPooling
{
    /// <summary>From the hero's head, in units, and where it lies in the end, seen from the tower's foot.</summary>
    private static readonly Vector2 Head = new(0, 1.9f), Rest = new(2.05f, -0.42f);

    /// <summary>Each hop: when it ends in seconds, how far it has come by then, and how high it goes.</summary>
    private static readonly (float Time, float Way, float Height)[] Hops = [(1.05f, 0.72f, 2.6f), (1.4f, 0.92f, 0.55f), (1.58f, 1, 0.12f)];

    /// <summary>In degrees: it turns three times, and comes to stand on its rim.</summary>
    private const float Turn = -1068;

    private Vector2 start;
    private float time;
    private int hop;

    public void StartOnPooling()
    {
        (time, hop) = (0, 0);
        start = Host.Parent!.Position.AsVector2() + Head;
        Move();
    }

    protected override void Update()
    {
        if (hop == Hops.Length)
            return;

        time += Engine.Clock.Delta;
        if (time >= Hops[hop].Time)
        {
            hop++;
            Host.Get<AudioSource>()?.Play();
        }

        Move();
    }

    private void Move()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.GetPosition().AsVector2() is not { } foot)
            return;

        var end = foot + Rest;
        var (before, way, height) = hop == 0 ? default : Hops[hop - 1];
        var place = end;
        if (hop < Hops.Length)
        {
            var part = (time - before) / (Hops[hop].Time - before);
            way = float.Lerp(way, Hops[hop].Way, part);
            var ground = hop == 0 ? float.Lerp(start.Y, end.Y, part) : end.Y;
            place = new(float.Lerp(start.X, end.X, way), ground + Hops[hop].Height * 4 * part * (1 - part));
        }

        Host.Position = new(place, 0);
        Host.Angles = new(0, 0, Turn * (hop < Hops.Length ? way : 1));
    }
}
