using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Keeps in sight for a moment what a window showed when it goes, above what comes after it. It cannot be pressed any more.
/// </summary>
public sealed class FadingOut : Script
{
    /// <summary>Seconds.</summary>
    [Stored] private float duration = 0.12f;

    public void Leave()
    {
        // Two may tell the window to go.
        if (Host.Children.Count == 0)
            return;

        var rest = Engine.Scene.Create(Host.Name, Host.Parent);
        // Of two canvases of the same order the younger one lies above.
        rest.Add(new Canvas { Order = Host.GetInParents<Canvas>()!.Order });
        rest.LocalPosition = Host.LocalPosition;
        var group = rest.Add<CanvasGroup>();
        group.Interactable = false;
        var cover = Host.Children.Count - 1;
        while (cover > 0 && !IsPage(Host.Children[cover]))
            cover--;
        while (Host.Children.Count > cover)
            Host.Children[cover].SetParent(rest, keepWorldPose: false);
        EndEntities(rest);
        group.TweenAlpha(0, duration).InRealTime().OnComplete(rest.Destroy);
    }

    /// <summary>What is left is a picture: its entities must not meet those of the next window.</summary>
    private static void EndEntities(SceneObject rest)
    {
        var actors = new List<Actor>();
        rest.GetAllInTree(actors);
        foreach (var actor in actors)
        {
            if (actor.Entity.IsAlive())
                actor.Dispose();
        }
    }

    /// <summary>It covers all that lies below it in the window, which would shine through while it fades.</summary>
    private bool IsPage(SceneObject part) => part.Get<Image>() is { Sprite: not null, Colour.A: byte.MaxValue }
        && part.Get<CanvasRect>()!.Size == Host.Get<CanvasRect>()!.Size;
}
