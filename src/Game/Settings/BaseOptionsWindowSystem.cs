using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>A window with the player's options; there is one for the battle and one for the lobby.</summary>
public abstract class BaseOptionsWindowSystem<T> : BaseSystem, IHaveActor where T : BaseOptionsMonoComponent
{
    [Single] public SoundVolumeComponent SoundVolumeComponent = null!;
    [Single] public CredentialLinksHolderComponent Links = null!;

    public Actor? Actor { get; set; }

    protected T View { get; private set; } = null!;

    public override void InitSystem()
    {
        View = Actor!.SceneObject.GetInTree<T>()!;
        View.CloseButton.Clicked += ClosePauseWindow;
        View.SoundButton.Button.Clicked += ToggleSound;
        View.SupportButton.Clicked += SupportButtonClickReact;
        View.PrivacyPolicyButton.Clicked += PrivacyButtonClickReact;
        View.ShowLinks(Links.SupportLink != "", Links.PrivacyPolicyLink != "");
        SetSound(SoundVolumeComponent.IsSoundOn);
    }

    public void ClosePauseWindow()
    {
        EntityManager.Command(new SaveCommand());
        Owner.GetComponent<UITagComponent>().Hide();
    }

    /// <summary>Switches the sound on or off. The system that plays the sounds stores the setting.</summary>
    public void ToggleSound()
    {
        var isOn = !SoundVolumeComponent.IsSoundOn;
        SetSound(isOn);
        View.SoundIconToggle.Host.TweenScale(1, 0.2f, from: 1.2f).InRealTime();
        EntityManager.Command(new UpdateSoundOptionsCommand { IsSoundOn = isOn });
        // Save now: many players close the game instead of the window.
        EntityManager.Command(new SaveCommand());
    }

    public void SetSound(bool isOn) => View.SoundIconToggle.SetActive(isOn);

    public void SupportButtonClickReact() => GameEngine.Current.Platform.OpenLink(Links.SupportLink);

    public void PrivacyButtonClickReact() => GameEngine.Current.Platform.OpenLink(Links.PrivacyPolicyLink);
}
