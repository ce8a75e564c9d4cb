using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Changes a picture of the scenery on the way to the last fortress: it is evening there.</summary>
public sealed class PassingDay : Script
{
    /// <summary>
    /// The picture's colour when half of the light has changed. Without one, from blue to red it would become grey on the way.
    /// </summary>
    [Stored] private Colour afternoon = default;

    /// <summary>The picture's colour at the end of the road.</summary>
    [Stored] private Colour evening = Colour.White;

    /// <summary>How far the picture has moved by then, in world units.</summary>
    [Stored] private Vector2 way = default;

    private Renderer picture = null!;
    private Colour morning;
    private Vector3 start;
    private float time;

    protected override void Awake()
    {
        picture = Host.Get<Renderer>()!;
        (morning, start) = (picture.Colour, Host.LocalPosition);
    }

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<PlayerDistanceComponent>() is not { } distance || distance.Value == time)
            return;

        time = distance.Value;
        var road = EntityManager.GetSingleComponent<CurrentLocationConfigProviderComponent>()!.LocationConfig;
        var part = Math.Min(1, time / road.TotalLength);
        // The light changes late.
        picture.Colour = ColourAt(part * part);
        if (way != default)
            Host.LocalPosition = start + new Vector3(way * part, 0);
    }

    private Colour ColourAt(float light) =>
        afternoon == default ? Colour.Between(morning, evening, light)
        : light < 0.5f ? Colour.Between(morning, afternoon, light * 2)
        : Colour.Between(afternoon, evening, light * 2 - 1);
}
