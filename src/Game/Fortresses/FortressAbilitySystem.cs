using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Enemy",
    "Keeps the fortress's passive ability active on the tower, from when the whole fortress is in view until it falls")]
public sealed class FortressAbilitySystem : AbilitiesByTypeSystem, IUpdatable, IInitAfterView,
    IReactCommand<AddComponentReactLocalCommand<IsDeadTagComponent>>
{
    [Required] public RightBorderPointProviderComponent RightBorderPointProviderComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;
    [Single] public FieldInfoComponent FieldInfoComponent = null!;
    [Single] public CameraComponent CameraComponent = null!;

    private bool passiveEnabled;

    /// <summary>The camera's x from which the whole fortress is in view; null while the fortress has no view object.</summary>
    private float? xTarget;

    public void InitAfterView() =>
        xTarget = RightBorderPointProviderComponent.Get.Host.Position.X - FieldInfoComponent.RightBottomCorner.X;

    public void UpdateLocal()
    {
        if (!passiveEnabled && GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState)
            && Owner.IsAliveAndNotDead() && CameraComponent.Owner.GetPosition().X > xTarget)
        {
            SetPassive(true);
            Owner.Command(new HoldsTowerCommand());
        }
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
