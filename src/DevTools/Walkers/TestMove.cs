using Components;
using Gameplay.Characters;
using SceneEngine;

namespace DevTools;

/// <summary>Makes its walker run, and colours it by its layer.</summary>
public sealed class TestMove : Script
{
    [NonSerialized] public Body rb = null!;

    [Stored] private SurfaceEffector2D effector2D = null!;
    [Stored] private SpriteRenderer spriteRenderer = null!;
    [Stored] private LayerToColor[] layerMask = [];
    [Stored] private SortingOrderForSkeltaSkeletonAnimation sortingOrderForSkeltaSkeletonAnimation = null!;

    private EnemyWalker enemyWalker = null!;

    protected override void Start()
    {
        rb = Host.Get<Body>()!;
        enemyWalker = Host.Get<EnemyWalker>()!;
    }

    protected override void FixedUpdate() => rb.Velocity = enemyWalker.Move(false);

    /// <summary>Sets the walker's physics layer and colour. Walkers climb only over others of the same layer.</summary>
    public void SetLayer(int layer)
    {
        Host.Layer = layer;
        foreach (var look in layerMask)
        {
            if (look.layer != layer)
                continue;

            spriteRenderer.Colour = look.color;
            sortingOrderForSkeltaSkeletonAnimation.SetSortingOrder(look.sortingOrder);
        }

        effector2D.ColliderMask = 1 << layer;
    }

    public struct LayerToColor
    {
        [PhysicsLayer] public int layer;
        public Colour color;
        public int sortingOrder;
    }
}
