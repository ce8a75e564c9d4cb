using SceneEngine;

namespace Components;

/// <summary>A cloud that swells for a moment when the player presses it: what lies below is still to come.</summary>
public sealed class SwellingCloud : Script
{
    private Tween? swelling;

    protected override void OnEnable() => Host.Get<Button>()!.Refused += Swell;

    protected override void OnDisable() => Host.Get<Button>()!.Refused -= Swell;

    private void Swell()
    {
        swelling?.Kill();
        swelling = new TweenSequence(Host)
            .Append(Host.TweenScale(1.1f, 0.1f).Eased(Ease.OutQuad))
            .Append(Host.TweenScale(1, 0.35f).Eased(Ease.OutBack));
    }
}
