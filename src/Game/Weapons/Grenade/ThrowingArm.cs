using SceneEngine;

namespace Components;

/// <summary>On the hero's figure, which throws his grenades.</summary>
public sealed class ThrowingArm : Script
{
    /// <summary>Above what he does with his gun. His death takes the same track.</summary>
    private const int Track = 2;

    [Stored] private SkeletonAnimation swing = null!;

    public void Throw() => Host.Get<SkeletonRenderer>()?.Play(Track, swing, loop: false);
}
