using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>
/// A widget that lies beside one block of the tower: it goes where and when the block goes, and hides while the player drags the block.
/// Widgets lie above the world, so while he drags another one, that is seen through them.
/// </summary>
public abstract class BlockWidgetSystem : BaseSystem, IHaveActor, IUpdatable,
    IReactGlobalCommand<RedrawTowerBlockCommand>, IReactGlobalCommand<StartDraggingTowerBlockCommand>, IReactGlobalCommand<EndDraggingTowerBlockCommand>
{
    /// <summary>Seconds in which it follows its block to another place.</summary>
    private const float MoveDuration = 0.16f;

    private const float AlphaWhileDragging = 0.2f;
    private const float FadeDuration = 0.12f;

    [Required] public TargetBlockComponent TargetBlockComponent = null!;

    public Actor? Actor { get; set; }

    /// <summary>At which of the block's places it lies.</summary>
    protected abstract int UIPoint { get; }

    public virtual void UpdateLocal()
    {
        if (IsLeaving || IsNeeded)
            return;

        IsLeaving = true;
        Owner.ZeltDestroyEndOfFrame();
    }

    public void CommandGlobalReact(RedrawTowerBlockCommand command)
    {
        if (Block is { } block && TryGetPlace(block, UIPoint, out var place))
            Actor!.SceneObject.TweenPosition(place, MoveDuration).Eased(Ease.InOutQuad);
    }

    public void CommandGlobalReact(StartDraggingTowerBlockCommand command)
    {
        Show(command.TowerBlock, isShown: false);
        Fade(AlphaWhileDragging);
    }

    /// <summary>Beside a block that was sold it stays hidden, until it goes with it.</summary>
    public void CommandGlobalReact(EndDraggingTowerBlockCommand command)
    {
        Show(command.TowerBlock, TowerBlocksHolderComponent.Of(Owner.World) is { } tower && tower.Holds(command.TowerBlock));
        Fade(1);
    }

    /// <summary>Where a widget beside this block lies on the canvas. False when the block has no such place.</summary>
    public static bool TryGetPlace(Entity block, int uiPoint, out Vector3 place)
    {
        place = default;
        if (!block.TryGetComponent(out UIPointsProviderComponent? points) || !points.TryGetUIPoint(uiPoint, out var point))
            return false;

        var (x, y) = (point.Host.Position.X, point.Host.Position.Y);
        place = new Vector3(EntityManager.GetSingleComponent<CameraComponent>()!.Camera.WorldToScreen(new Vector2(x, y)), 0);
        return true;
    }

    /// <summary>Null once it is gone, and before the widget has started.</summary>
    protected Entity? Block => TargetBlockComponent?.TowerBlock is { IsAlive: true, Entity: var block } ? block : null;

    protected virtual bool IsNeeded => Block is not null;

    protected bool IsLeaving { get; private set; }

    private void Show(Entity dragged, bool isShown)
    {
        if (ReferenceEquals(dragged, Block))
            Actor!.SceneObject.Active = isShown;
    }

    private void Fade(float alpha) => Actor!.SceneObject.GetOrAddMonoComponent<CanvasGroup>().TweenAlpha(alpha, FadeDuration);
}
