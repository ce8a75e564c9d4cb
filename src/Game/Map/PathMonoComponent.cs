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

    /// <summary>Closes the track while it grows behind the player.</summary>
    [Stored] private Trail trackEnd = null!;

    /// <summary>The points of the way in the world, from this island to the next.</summary>
    public Vector3[] GetPath() => Array.ConvertAll(pathPoints, point => point.Position);

    public void ShowTrack() => pathImage.Sprite = track;

    /// <param name="progress">0 shows nothing of the way, 1 all.</param>
    public void SetRevealProgress(float progress)
    {
        pathImage.Alpha = progress;
        ShowTrackDownTo(float.PositiveInfinity);
    }

    /// <summary>Shows the track from its start to a height in the world.</summary>
    public void LeadTrackTo(float height)
    {
        pathImage.Alpha = 1;
        ShowTrackDownTo(pathImage.Rect.Corners.TopLeft.Y - height);
    }

    private void ShowTrackDownTo(float distance)
    {
        var isWhole = distance >= trackEnd.Way.Length;
        trackEnd.Host.Active = !isWhole && distance > trackEnd.Way.Start;
        trackEnd.End = distance;
        // The cut lies below the round end.
        pathImage.Fill = isWhole ? 1 : Math.Max(0, distance - trackEnd.Width / 2) / pathImage.Rect.Size.Y;
    }
}
