using SceneEngine;

namespace Components;

/// <summary>Keeps in sight for a moment what a window showed when it goes. It cannot be pressed any more.</summary>
public sealed class FadingOut : Script
{
    /// <summary>Seconds.</summary>
    [Stored] private float duration = 0.12f;

    public void Leave()
    {
        var rest = Engine.Scene.Create(Host.Name, Host.Parent);
        rest.LocalPosition = Host.LocalPosition;
        var group = rest.Add<CanvasGroup>();
        group.Interactable = false;
        while (Host.Children.Count > 0)
            Host.Children[0].SetParent(rest, keepWorldPose: false);
        group.TweenAlpha(0, duration).InRealTime().OnComplete(rest.Destroy);
    }
}
