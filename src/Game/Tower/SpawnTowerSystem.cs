using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tower", "GameState", "Builds the tower as the player left it, and puts the hero on top")]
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
            // A reset has ended this state while the tower was loaded.
            actor.Entity!.ZeltDestroy();
            return;
        }

        // Null in a scene without a location.
        var field = EntityManager.GetSingleComponent<FieldInfoComponent>();
        if (field is not null)
            actor.SceneObject.Position = field.GetTowerPosition(actor);
        actor.InitEntity();
        if (field is not null)
        {
            EntityManager.GetSingleComponent<CameraComponent>()?.Owner.GetComponent<CameraFollowOffsetComponent>()
                ?.UpdateOffsetForBattleCamera(actor, field);
        }

        foreach (var saved in EntityManager.GetSingleComponent<TowerStateComponent>()!.BlocksData.Values.ToArray())
        {
            if (tower.IsAlive)
                await AddSavedBlock(tower.Entity, saved);
        }

        if (tower.IsAlive)
            await CreatHeroBlock(tower.Entity);
    }

    /// <summary>
    /// Builds a saved block. One that is unknown, fails, or has no room is left out but stays in the save, and the next block takes its
    /// place.
    /// </summary>
    private async Task AddSavedBlock(Entity tower, BlockData saved)
    {
        var stack = tower.GetComponent<TowerBlocksHolderComponent>();
        var height = stack.Blocks.Count;
        ActorContainer? container = null;
        try
        {
            var room = tower.GetOrAddComponent<TowerHeightComponent>().MaxBlocksCount - 1; // one place is for the hero
            if (height >= room
                || !EntityManager.GetSingleComponent<TowerBlocksDataBaseComponent>()!
                    .TryGetBlockById(saved.BlockContainerId, out container))
            {
                stack.Unbuilt.Add(saved);
                return;
            }

            if (await tower.AddBlock(container, saved.Level) is not { } block)
                return;

            block.SellPrice().SetValue(Math.Max(0, saved.SellCost));
            block.Show(new UpdateVisualToLevelCommand { Level = saved.Level });
            block.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Appearance });

            var gun = saved.WeaponData;
            block.GetOrAddComponent<CurrentWeaponComponent>().Unmounted = gun;
            if (EntityManager.GetSingleComponent<TowerWeaponsDataBaseComponent>()!.TryGetWeaponById(gun.WeaponId, out var weapon))
                await block.MountWeapon(weapon, gun.Level, gun.LevelStage);
        }
        catch (Exception exception)
        {
            if (stack.Blocks.Count == height)
                stack.Unbuilt.Add(saved);
            ZeltDebug.LogError($"a saved {container?.CachedName ?? "block"} is not complete: {exception}");
        }
    }

    private async Task CreatHeroBlock(Entity tower)
    {
        if (await tower.AddBlock(TowerPrefabHolder.HeroContainer) is { } hero)
            await hero.MountWeapon(WeaponComponent.Weapon);
    }
}
