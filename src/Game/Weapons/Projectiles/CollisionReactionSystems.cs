using Commands;
using Components;
using Helpers;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Does something when its entity touches a living entity of the wanted kind.</summary>
public abstract class CollisionReactionSystem : BaseSystem, IReactCommand<Trigger2dEnterCommand>
{
    public override void InitSystem()
    {
    }

    public void CommandReact(Trigger2dEnterCommand command)
    {
        if (command.Collider.TryGetEntityFromCollision(out var other) && other.IsAliveAndNotDead() && IsWanted(other))
            React(other);
    }

    protected static bool IsEnemy(Entity other) => other.ContainsMask<EnemyTagComponent>();

    protected static bool IsTower(Entity other) => other.ContainsMask<TowerTagComponent>();

    protected static bool IsTowerOrPart(Entity other) => IsTower(other) || other.ContainsMask<TowerPartTagComponent>();

    protected abstract bool IsWanted(Entity other);

    protected abstract void React(Entity other);

    /// <summary>Uses this entity, which is an ability itself, on the other one.</summary>
    protected void ExecuteOn(Entity other) => Owner.Command(new ExecuteAbilityCommand { Target = other, Owner = Owner, Enabled = true });
}

[Documentation("Projectiles", "Destroys the entity when it touches an enemy")]
public sealed class DestroyOnCollisionSystem : CollisionReactionSystem
{
    protected override bool IsWanted(Entity other) => IsEnemy(other);

    protected override void React(Entity other) => Owner.ZeltDestroyEndOfFrame();
}

[Documentation("Projectiles", "Tower", "Destroys the entity when it touches the tower")]
public sealed class DestroyOnCollisionWithTowerSystem : CollisionReactionSystem
{
    protected override bool IsWanted(Entity other) => IsTowerOrPart(other);

    protected override void React(Entity other) => Owner.ZeltDestroyEndOfFrame();
}

/// <summary>Hides the entity's pictures and switches its collider off when it touches something. The entity itself lives on.</summary>
public abstract class HidingSystem : CollisionReactionSystem
{
    [Required] public Collider2DComponent Collider2DComponent = null!;
    [Required] public VisualSpriteRenderersComponent VisualSpriteRenderersComponent = null!;

    public override void InitSystem() => Show(true);

    protected override void React(Entity other) => Show(false);

    private void Show(bool show)
    {
        if (Collider2DComponent.Collider2D is { } collider)
            collider.Enabled = show;
        VisualSpriteRenderersComponent.Show(show);
    }
}

[Documentation("Projectiles", "Physics", "The entity hides when it touches an enemy")]
public sealed class HideOnCollisionSystem : HidingSystem
{
    protected override bool IsWanted(Entity other) => IsEnemy(other);
}

[Documentation("Projectiles", "Tower", "The entity hides when it touches the tower")]
public sealed class HideOnCollisionWithTowerSystem : HidingSystem
{
    protected override bool IsWanted(Entity other) => IsTower(other);
}
