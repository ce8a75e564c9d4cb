using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Spawn", "Abilities", "Tells the entity's abilities when its view was added or removed, since they use the same view")]
public sealed class InitAbilitiesAfterSpawnViewSystem : BaseSystem, IAfterEntityInit, IInitAfterView
{
    [Required] public AbilitiesHolderComponent AbilitiesHolderComponent = null!;

    public override void InitSystem()
    {
    }

    /// <summary>Without a separate view there is nothing to wait for.</summary>
    public void AfterEntityInit()
    {
        if (!Owner.ContainsMask<ViewReferenceGameObjectComponent>())
            InitAfterView();
    }

    public void InitAfterView() => TellAbilities(static listener => listener.InitAfterView());

    public void Reset() => TellAbilities(static listener => listener.Reset());

    private void TellAbilities(Action<IInitAfterView> news)
    {
        foreach (var ability in AbilitiesHolderComponent.Abilities)
        {
            if (ability.IsAlive)
                AfterViewService.TellAll(ability.Entity, news);
        }
    }
}
