using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// When a window closes, keeps showing its content for a moment while it fades out on top of what
/// comes next. The content cannot be pressed any more.
/// </summary>
public sealed class FadingOut : Script
{
    /// <summary>In seconds.</summary>
    [Stored] private float duration = 0.12f;

    /// <summary>
    /// Whether all that lies on the window's page is gone before the page itself fades, so that its words never lie over those that come.
    /// </summary>
    [Stored] private bool pageLast = false;

    public void Leave()
    {
        // The window may be told to close twice.
        if (Host.Children.Count == 0)
            return;

        var rest = Engine.Scene.Create(Host.Name, Host.Parent);
        // Of two canvases with the same order, the newer one is on top.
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
        Engine.MainThread.Forget(Fade(group));
    }

    /// <summary>Begins when the next scene is there: while the last picture is kept, nobody would see it.</summary>
    private async Task Fade(CanvasGroup group)
    {
        var rest = group.Host;
        await rest.Engine.MainThread.Until(() => !rest.Engine.KeepsPicture);
        if (!rest.Exists)
            return;

        var clearing = pageLast ? duration / 2 : 0;
        for (var i = 1; pageLast && i < rest.Children.Count; i++)
            rest.Children[i].GetOrAddMonoComponent<CanvasGroup>().TweenAlpha(0, clearing).InRealTime();
        group.TweenAlpha(0, duration - clearing).Delayed(clearing).InRealTime().OnComplete(rest.Destroy);
    }

    /// <summary>Only the picture is needed: the entities must not be mixed up with those of the next window.</summary>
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

    /// <summary>
    /// Whether this part covers the whole window. The parts below it are not kept, since they would show through while it fades.
    /// </summary>
    private bool IsPage(SceneObject part) => part.Get<Image>() is { Sprite: not null, Colour.A: byte.MaxValue }
        && part.Get<CanvasRect>()!.Size == Host.Get<CanvasRect>()!.Size;
}
