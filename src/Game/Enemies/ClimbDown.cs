using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets a walker whose head is hidden by the window of a lost battle leap down from his heap, to dance at the feet of the others.
/// </summary>
internal sealed class ClimbDown
{
    /// <summary>The part of the view's height below the window, with room for arms that are thrown up.</summary>
    private const float BelowWindow = 0.435f;

    /// <summary>How high above the view's lower edge they dance, in units.</summary>
    private const float Foot = 2.5f;

    /// <summary>How high they leap first, in units, and how many seconds it takes. One after the other goes.</summary>
    private const float Leap = 1, Duration = 0.7f, Pause = 0.15f;

    /// <summary>Where they dance, in units from the tower's wall: the broadest ones have room beside each other.</summary>
    private static readonly float[] Places = [3.6f, 6.1f, 1.4f, 4.9f, 7.4f, 2.6f];

    private int? place;
    private float time;

    /// <summary>Whether he is on his way, or there.</summary>
    public bool HasBegun => time > 0;

    /// <summary>How far from his body he is shown, who would else be shown at <paramref name="shift"/>.</summary>
    public Vector2 From(Vector2 shift, in Bounds body, in Bounds wall)
    {
        if (EntityManager.GetSingleComponent<GameStateComponent>()?.CurrentState != GameStateIdentifierMap.LoseState
            || EntityManager.GetSingleComponent<FieldInfoComponent>()?.CameraToWorldsBounds is not { } view)
            return shift;

        if (place is null && body.Max.Y + shift.Y < view.Min.Y + BelowWindow * view.Size.Y)
            return shift;

        place ??= EnemyPlaces.Now.Dancers++;
        time += GameEngine.Current.Clock.Delta;
        var way = Math.Clamp((time - Pause * place.Value) / Duration, 0, 1);
        var target = new Vector2(wall.Max.X + Places[place.Value % Places.Length] - (body.Min.X + body.Max.X) / 2, view.Min.Y + Foot - body.Min.Y);
        return Vector2.Lerp(shift, target, way * way) + new Vector2(0, 4 * Leap * way * (1 - way));
    }

    public void Reset()
    {
        if (place is not null)
            EnemyPlaces.Now.Dancers = 0; // all leave together
        (place, time) = (null, 0);
    }
}
