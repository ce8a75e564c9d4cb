using System.Numerics;
using SceneEngine;

namespace Tweens;

// A movement as a designer sets it up. The code that plays it creates a tween from these values.

public class TweenParams
{
    /// <summary>In seconds.</summary>
    public float Duration;

    /// <summary>Seconds before the movement starts.</summary>
    public float Delay;

    public Ease Ease = Ease.OutQuad;
}

public sealed class AnchorMoveParams : TweenParams
{
    public Vector2 StartPosition;
    public Vector2 TargetPosition;
}

public sealed class CountParams : TweenParams
{
    /// <summary>Whether to write 12,345 instead of 12345. No code reads it.</summary>
    public bool AddThousandsSeparator;
}

public sealed class FadeParams : TweenParams
{
    /// <summary>From 0 to 1, like the target.</summary>
    public float StartFade;

    public float TargetFade;
}

public sealed class MaxVisibleCharactersParams : TweenParams
{
    public int StartValue;
    public int TargetValue;
}

public sealed class RotationParams : TweenParams
{
    /// <summary>Degrees about x, y and z, like the target.</summary>
    public Vector3 Start;

    public Vector3 Target;
    public RotationMode Mode = RotationMode.Full;
}

/// <summary>The same scale for all axes.</summary>
public sealed class ScaleParams : TweenParams
{
    public float StartScale;
    public float Target;
}

public sealed class TweenLoopParams
{
    /// <summary>How often the movement runs in all; a negative number repeats it for ever.</summary>
    public int Loops;

    public LoopType Type;
}
