using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Enemy",
    "Works on the tower with the fortress's passive ability, from the moment at which all of the fortress is in view until its fall")]
public sealed class FortressAbilitySystem : AbilitiesByTypeSystem, IUpdatable, IInitAfterView,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    [Required] public RightBorderPointProviderComponent RightBorderPointProviderComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;
    [Single] public FieldInfoComponent FieldInfoComponent = null!;
    [Single] public CameraComponent CameraComponent = null!;

    private bool passiveEnabled;

    /// <summary>Where the camera has to be; null while there is no view.</summary>
    private float? xTarget;

    public void InitAfterView() =>
        xTarget = RightBorderPointProviderComponent.Get.Host.Position.X - FieldInfoComponent.RightBottomCorner.X;

    public void UpdateLocal()
    {
        if (!passiveEnabled && GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState)
            && Owner.IsAliveAndNotDead() && CameraComponent.Owner.GetPosition().X > xTarget)
            SetPassive(true);
    }

    public void CommandReact(AddComponentReactLocalCommand<IsDeadTagComponent> command) => SetPassive(false);

    public void Reset()
    {
        passiveEnabled = false;
        xTarget = null;
    }

    public override void Dispose()
    {
        base.Dispose();
        Reset();
    }

    private void SetPassive(bool enable)
    {
        passiveEnabled = enable;
        TryExecute(new ExecuteAbilityByTypeCommand
        {
            TypeIndex = AbilityTypeIdentifierMap.PassiveSkill,
            Target = EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner,
            Owner = Owner,
            Enable = enable,
        });
    }
}
