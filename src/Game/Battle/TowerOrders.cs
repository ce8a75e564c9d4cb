using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Sends the tower into battle and stops it, even if its hero is dead.</summary>
internal static class TowerOrders
{
    public static void Start()
    {
        var tower = EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner;
        tower?.Command(new SetMoveCommand { Move = true });
        EntityManager.GetSingleComponent<CameraComponent>()?.Owner.Command(new SetFollowTargetCommand { Target = tower });

        // The hero's weapon also follows the player's finger.
        WeaponOf(Hero)?.GetOrAddComponent<InputListenerTagComponent>();
        foreach (var weapon in Weapons)
            Hook.Call(weapon, static weapon => weapon.Command(new ForceStartAICommand()));
    }

    public static void Stop()
    {
        PutDownWeapon(Hero);
        Rest(Weapons);
        EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.Command(new SetMoveCommand { Move = false });
    }

    public static void Rest(EntitiesFilter fighters)
    {
        foreach (var fighter in fighters)
            Rest(fighter);
    }

    private static void PutDownWeapon(Entity? hero)
    {
        if (WeaponOf(hero) is not { } weapon)
            return;

        weapon.RemoveComponent<InputListenerTagComponent>();
        weapon.RemoveComponent<ManualAimingTagComponent>();
        Rest(weapon);
    }

    private static void Rest(Entity fighter) => Hook.Call(fighter, static fighter => fighter.Command(new ForceStopAICommand()));

    private static Entity? Hero => EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner;

    private static Entity? WeaponOf(Entity? hero) =>
        hero is not null && hero.TryGetComponent<CurrentWeaponComponent>(out var current) && current.Weapon.IsAlive
            ? current.Weapon.Entity
            : null;

    private static EntitiesFilter Weapons =>
        EntityManager.GetFilter(Filter.Get<WeaponTagComponent>(), Filter.Get<IsDeadTagComponent>());
}
