using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The way from one island of the map to the next.</summary>
public sealed class PathMonoComponent : Script
{
    [Stored] private SceneObject[] pathPoints = [];
    [Stored] private Image pathImage = null!;

    /// <summary>The way once the player has travelled it.</summary>
    [Stored] private Sprite track = null!;

    /// <summary>The points of the way in the world, from this island to the next.</summary>
    public Vector3[] GetPath() => Array.ConvertAll(pathPoints, point => point.Position);

    public void ShowTrack() => pathImage.Sprite = track;

    /// <param name="progress">0 shows nothing of the way, 1 all.</param>
    public void SetRevealProgress(float progress) => pathImage.Fill = progress;
}
