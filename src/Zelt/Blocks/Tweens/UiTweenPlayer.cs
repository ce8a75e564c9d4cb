using SceneEngine;

namespace Components;

public sealed class UiTweenPlayer : Script
{
    [Stored] private List<UiTweener> tweeners = [];

    public void Play()
    {
        foreach (var tweener in tweeners)
            tweener.Play();
    }
}
