using SceneEngine;

namespace FirstScene;

/// <summary>Swings the parts of a figure. All walkers have the same ones.</summary>
public sealed class Gait(FigureRenderer figure, params ReadOnlySpan<Swing> swings)
{
    private static readonly Swing[] Walking =
    [
        new("leg-front", 25), new("leg-back", -25), new("arm-front", 13, 1, 0.6f), new("arm-back", -15),
        new("head", 3, 2), new("body", 2, 2, 1), new("tail", 17, 1, 2),
    ];

    private readonly (int Part, Swing Swing)[] _parts = Find(figure, swings.IsEmpty ? Walking : swings);

    public void Walk(float stride)
    {
        var poses = figure.Poses;
        foreach (var (part, swing) in _parts) poses[part].Angle = swing.Degrees * MathF.Sin(stride * swing.Pace + swing.Shift);
    }

    private static (int, Swing)[] Find(FigureRenderer figure, ReadOnlySpan<Swing> swings)
    {
        var found = new List<(int, Swing)>();
        foreach (var swing in swings)
            if (figure.PartIndex(swing.Part) is >= 0 and var part) found.Add((part, swing));
        return [.. found];
    }
}

public readonly record struct Swing(string Part, float Degrees, float Pace = 1, float Shift = 0);
