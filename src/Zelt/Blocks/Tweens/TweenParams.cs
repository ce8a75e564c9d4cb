using System.Numerics;
using SceneEngine;

namespace Tweens;

// What designers set of a movement. Who plays it makes the movement from it.

public class TweenParams
{
    /// <summary>Seconds.</summary>
    public float Duration;

    /// <summary>Seconds before it begins.</summary>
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
    /// <summary>12,345 and not 12345.</summary>
    public bool AddThousandsSeparator;
}

public sealed class FadeParams : TweenParams
{
    /// <summary>0 to 1, like the target.</summary>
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
    /// <summary>How often it runs in all; below zero for ever.</summary>
    public int Loops;

    public LoopType Type;
}
