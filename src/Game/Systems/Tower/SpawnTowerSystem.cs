using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Builds the tower as the player left it, and puts the hero on top.</summary>
public sealed class SpawnTowerSystem : BaseGameStateSystem
{
    [Required] public TowerPrefabHolderComponent TowerPrefabHolder = null!;
    [Required] public WeaponComponent WeaponComponent = null!;

    protected override int State => GameStateIdentifierMap.LoadTowerState;

    protected override void ProcessState(int from, int to) => GameEngine.Current.MainThread.Forget(Load(Visit));

    private async Task Load(int visit)
    {
        try
        {
            await BuildTower(visit);
        }
        catch (Exception exception)
        {
            ZeltDebug.LogError($"the tower is not complete: {exception}");
        }

        if (visit != Visit)
            return;

        Tell(new TowerLoadFinishedCommand());
        EndState();
    }

    private async Task BuildTower(int visit)
    {
        var actor = await TowerPrefabHolder.TowerContainer.GetActor();
        var tower = actor.Entity!.GetAliveEntity();
        if (visit != Visit)
        {
            // A reset has passed it by.
            actor.Entity!.ZeltDestroy();
            return;
        }

        var world = Owner.World;
        // None when somebody came here without a location.
        var field = world.GetSingleComponent<FieldInfoComponent>();
        if (field is not null)
            actor.SceneObject.Position = field.GetTowerPosition(actor);
        actor.InitEntity();
        if (field is not null)
            world.GetSingleComponent<CameraComponent>()?.Owner.GetComponent<CameraFollowOffsetComponent>()?.UpdateOffsetForBattleCamera(actor, field);

        foreach (var saved in world.GetSingleComponent<TowerStateComponent>()!.BlocksData.Values.ToArray())
        {
            if (tower.IsAlive)
                await AddSavedBlock(tower.Entity, saved);
        }

        if (tower.IsAlive)
            await CreatHeroBlock(tower.Entity);
    }

    /// <summary>What no longer exists or fails is left out, and the next block takes its place.</summary>
    private async Task AddSavedBlock(Entity tower, BlockData saved)
    {
        var world = Owner.World;
        if (!world.GetSingleComponent<TowerBlocksDataBaseComponent>()!.TryGetBlockById(saved.BlockContainerId, out var container))
            return;

        try
        {
            if (await tower.AddBlock(container, saved.Level) is not { } block)
                return;

            block.SellPrice().SetValue(saved.SellCost);
            block.Command(new UpdateVisualToLevelCommand { Level = saved.Level });
            block.Command(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Appearance });

            var (id, level, stage) = (saved.WeaponData.WeaponId, saved.WeaponData.Level, saved.WeaponData.LevelStage);
            if (world.GetSingleComponent<TowerWeaponsDataBaseComponent>()!.TryGetWeaponById(id, out var weapon))
                await block.MountWeapon(weapon, level, stage);
        }
        catch (Exception exception)
        {
            ZeltDebug.LogError($"a saved {container.CachedName} is not complete: {exception}");
        }
    }

    private async Task CreatHeroBlock(Entity tower)
    {
        if (await tower.AddBlock(TowerPrefabHolder.HeroContainer) is { } hero)
            await hero.MountWeapon(WeaponComponent.Weapon);
    }
}
