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
    public void SetRevealProgress(float progress) => (pathImage.Alpha, pathImage.Fill) = (progress, 1);

    /// <summary>Shows the track from its start to a height in the world. The ship there covers its end.</summary>
    public void LeadTrackTo(float height) =>
        (pathImage.Alpha, pathImage.Fill) = (1, (pathImage.Rect.Corners.TopLeft.Y - height) / pathImage.Rect.Size.Y);
}
