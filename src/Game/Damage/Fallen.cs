using SceneEngine;

namespace Components;

/// <summary>How beaten enemies lie on the road.</summary>
internal static class Fallen
{
    /// <summary>Sorting order behind the tower and the ruins: the fallen must hide neither the winner nor the goat.</summary>
    public const int SortingOrder = 3;

    /// <summary>Seconds before the end of every dying animation at which the figure still lies there whole.</summary>
    private const float Vanishing = 0.2f;

    /// <summary>Keeps a figure that has just begun to die from disappearing.</summary>
    /// <param name="length">Seconds that its dying animation takes at normal speed.</param>
    public static void Stay(SkeletonRenderer figure, float length) => new TweenSequence(figure.Host)
        .Wait((length - Vanishing) / figure.Speed)
        .Call(() => figure.Speed = 0);
}
