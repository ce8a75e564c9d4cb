using System.Numerics;
using DevTools;
using SceneEngine;

namespace Game.Tests.DevTools;

public sealed class SheetLists
{
    public List<PlayerData>? Players;
    public List<BoxUpgrade>? Prices;
}

/// <summary>Has a field of every kind that sheets can fill.</summary>
public sealed class SheetThing
{
    public string? Name;
    public Vector3 Place;
    public Colour Tone;
    public Shade Shade;
    public Shade[]? Shades;
    public List<int>? Numbers;
    public string[]? Words;
    public LogLevel[]? Kinds;
    public ObjectTemplate? View;
    public List<ObjectTemplate?>? Views;

    private double weight = 1;

    public double Weight => weight;
}
