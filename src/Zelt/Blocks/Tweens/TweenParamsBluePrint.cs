using SceneEngine;

namespace Tweens;

/// <summary>A movement that several views share.</summary>
public abstract class TweenParamsBluePrint<T> : Asset where T : new()
{
    [Stored] private T data = new();

    public T Data => data;
}

public sealed class FadeParamsBluePrint : TweenParamsBluePrint<FadeParams>;
