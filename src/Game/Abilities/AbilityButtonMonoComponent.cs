using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace Components;

/// <summary>The button of an ability that the hero has in every battle. It does nothing before <see cref="Init"/>.</summary>
public sealed class AbilityButtonMonoComponent : BaseAbilityButton
{
    /// <summary>
    /// Shown instead of the ability's picture while the player lacks the energy for it. Without this sprite the picture only fades.
    /// </summary>
    [Stored] private Sprite? inactiveSprite = null;

    private Sprite? activeSprite;
    private bool isInit;

    public int AbilityIndex { get; private set; }

    /// <summary>Sets the ability that the button uses. If the hero lacks it, the button does nothing.</summary>
    public void Init(int abilityIndex)
    {
        var ability = HeroAbilities.Find(abilityIndex);
        isInit = ability is not null;
        AbilityIndex = isInit ? abilityIndex : 0;
        if (ability is null)
            return;

        ShowPrice(ability);
        activeSprite = ability.TryGetComponent(out IconComponent? icon) ? icon.Icon : activeSprite ?? abilityIcon.Sprite;
    }

    /// <summary>False also when the hero has no such ability or the battle is decided.</summary>
    public bool IsPlayerHasEnoughEnergy(int id) =>
        HeroAbilities.Find(id) is { } ability
        && (!ability.TryGetComponent(out EnergyCostComponent? cost)
            || EntityManager.GetSingleComponent<PlayerEnergyComponent>() is { } energy && energy.Value >= cost.Value);

    public void SetInteractable(bool enable)
    {
        abilityIcon.Alpha = enable ? 1 : inactiveAlpha;
        abilityIcon.Sprite = enable ? activeSprite : inactiveSprite ?? activeSprite;
        SetReady(enable);
    }

    protected override void Update()
    {
        if (isInit)
            SetInteractable(IsPlayerHasEnoughEnergy(AbilityIndex));
    }

    protected override void AbilityReact()
    {
        if (HeroAbilities.Hero is null)
            return;

        HeroAbilities.Use(AbilityIndex);
        if (AbilityIndex == AbilitiesMap.GrenadeAbility && EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>() is { } tutorial)
            tutorial.IsGrenadeAbilityUsedFirstTime = true;
    }
}
