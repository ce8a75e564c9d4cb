using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tower",
    "Lets the player drag a block to another place in the tower, or to the sell button, while the tower has an InputListenerTagComponent")]
public sealed class DragBlocksSystem : BaseSystem, IUpdatable,
    IReactCommand<InputStartedCommand>, IReactCommand<InputCommand>, IReactCommand<InputEndedCommand>
{
    [Required] public TowerBlocksHolderComponent TowerBlocksHolderComponent = null!;
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;
    [Required] public DraggingSettingsComponent DraggingSettingsComponent = null!;
    [Single] public InputActionsComponent InputActionsComponent = null!;
    [Single] public CameraComponent CameraComponent = null!;

    /// <summary>Between the sell button and a block that is held over it, in world units. The open bin reaches higher, so that it dips in.</summary>
    private const float GapAbovePrice = 0.08f;

    /// <summary>How large a block is over the sell button, as a share of a held one's size: with its gun it has to stay above the bin.</summary>
    private const float SizeAboveBin = 0.6f;

    /// <summary>How far from the sell button a block begins to shrink, in world units.</summary>
    private const float WayToBin = 1.2f;

    /// <summary>
    /// Between the middles of the tower and of a block that leaves it, and of one that comes back, in world units. The two differ, lest a
    /// trembling finger shake the tower.
    /// </summary>
    private const float OutsideTower = 1.5f, InsideTower = 1.2f;

    /// <summary>The block reaches over the button's end before the pointer does.</summary>
    private const float ReachOfBlock = 0.9f;

    private const float Quickness = 20;

    /// <summary>Between a held block and the screen's edge, in world units.</summary>
    private const float GapBesideEdge = 0.12f;

    private readonly List<Collider2D> hits = [];
    private readonly List<Renderer> pictures = [];
    private InputAction? position;
    private AliveEntity dragged;
    private TowerBlockViewMonoComponent? draggingBlock;
    private float lift;

    /// <summary>0 for a block that is held anywhere, 1 for one over the sell button.</summary>
    private float closeness;

    /// <summary>How far the held block and its gun reach to the left and to the right of its middle, at its full size.</summary>
    private (float Left, float Right) reach;

    /// <summary>A share of a held block's full size.</summary>
    private float Size => float.Lerp(1, SizeAboveBin, closeness);

    private Vector2 Pointer => CameraComponent.Camera.ScreenToWorld(position?.Value ?? default);

    public override void InitSystem() => InputActionsComponent.TryGetInputAction(InputIdentifierMap.Point, out position);

    public void CommandReact(InputStartedCommand command)
    {
        if (command.Index == InputIdentifierMap.Fire && draggingBlock is null && TryGetBlock(out var block, out var view))
            PickUp(block, view);
    }

    public void CommandReact(InputCommand command)
    {
        if (command.Index != InputIdentifierMap.Fire || draggingBlock is null || !dragged.IsAlive)
            return;

        var pointer = Pointer;
        TakeOut(SellAreaUnder(pointer) is not null || IsBesideTower(pointer.X - GripOf(draggingBlock).X));
        if (TowerBlocksHolderComponent.TakenOut.IsAlive)
            ChoosePlace(pointer.Y);
        else
            UpdateBlocksOrder(pointer.Y, dragged.Entity);
        var share = Math.Min(1, Quickness * GameEngine.Current.Clock.Delta);
        closeness = float.Lerp(closeness, ClosenessToBin(pointer), share);
        draggingBlock.Host.LocalScale = DraggingSettingsComponent.Scale * Size;
        lift = float.Lerp(lift, LiftAbovePrice(pointer, draggingBlock), share);
        draggingBlock.Host.Position = new Vector3(KeptOnScreen(pointer.X, draggingBlock), pointer.Y + lift, 0);
    }

    public void CommandReact(InputEndedCommand command)
    {
        if (command.Index == InputIdentifierMap.Fire)
            LetGo(isSold: SellAreaUnder(Pointer) is not null);
    }

    /// <summary>Puts the dragged block back when a battle begins: from then on, the tower would not hear that the player lets go.</summary>
    public void UpdateLocal()
    {
        if (draggingBlock is not null && !Owner.ContainsMask<InputListenerTagComponent>())
            LetGo(isSold: false);
    }

    public override void Dispose()
    {
        base.Dispose();
        (dragged, draggingBlock) = (default, null);
    }

    /// <summary>Lets the dragged block change places with the block or the hero at whose height the player holds it.</summary>
    public void UpdateBlocksOrder(float draggingY, Entity dragging)
    {
        var (foot, head) = SpanOf(dragging);
        foreach (var block in TowerBlocksHolderComponent.Blocks)
        {
            if (!block.IsAlive || ReferenceEquals(block.Entity, dragging))
                continue;

            var (bottom, top) = SpanOf(block.Entity);
            if (draggingY <= bottom || draggingY >= top)
                continue;

            // Not if the pointer would still be on the other one afterwards: with the hero, who is taller than a block, the two
            // would change places in every frame.
            var height = top - bottom;
            if (bottom > foot ? draggingY < foot + height : draggingY > head - height)
                return;

            SwapBlocks(dragging, block.Entity);
            NoteMove();
            EntityManager.Command(new RedrawTowerBlockCommand());
            return;
        }
    }

    public void SwapBlocks(Entity a, Entity b)
    {
        var blocks = TowerBlocksHolderComponent.Blocks;
        var (first, second) = (blocks.IndexOf(a.GetAliveEntity()), blocks.IndexOf(b.GetAliveEntity()));
        (blocks[first], blocks[second]) = (b.GetAliveEntity(), a.GetAliveEntity());
    }

    private static void NoteMove() => EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!.IsPlayerMovedBlockFirstTime = true;

    private bool IsBesideTower(float x) => MathF.Abs(x - Owner.GetPosition().X)
        > (TowerBlocksHolderComponent.TakenOut.IsAlive ? InsideTower : OutsideTower);

    /// <summary>Chooses the place to which the block returns from outside the tower: the one at this height.</summary>
    private void ChoosePlace(float y)
    {
        var blocks = TowerBlocksHolderComponent.Blocks;
        var (before, place) = (blocks.IndexOf(dragged), 0);
        foreach (var block in blocks)
        {
            if (block.IsAlive && !block.Equals(dragged) && SpanOf(block.Entity) is var (bottom, top) && y > (bottom + top) / 2)
                place++;
        }

        var step = Math.Sign(place - before);
        for (var at = before; at != place; at += step)
            (blocks[at], blocks[at + step]) = (blocks[at + step], blocks[at]);
        if (step != 0)
            NoteMove();
    }

    /// <summary>How far above the pointer the block has to be shown, for it would hide the price on the sell button.</summary>
    private static float LiftAbovePrice(Vector2 pointer, TowerBlockViewMonoComponent block)
    {
        if (EntityManager.GetSingleComponent<SellAreaInfoComponent>() is not { SellBounds: var area } || pointer.X < area.Min.X - ReachOfBlock)
            return 0;

        return Math.Max(0, area.Max.Y + GapAbovePrice - (pointer.Y - GripOf(block).Y));
    }

    private static float ClosenessToBin(Vector2 pointer)
    {
        if (EntityManager.GetSingleComponent<SellAreaInfoComponent>() is not { SellBounds: var area })
            return 0;

        var nearest = Vector2.Clamp(pointer, area.Min.AsVector2(), area.Max.AsVector2());
        return Math.Max(0, 1 - Vector2.Distance(pointer, nearest) / WayToBin);
    }

    private static Vector2 GripOf(TowerBlockViewMonoComponent block) => block.Host.Get<StoreyWeight>()?.Grip ?? default;

    /// <summary>
    /// Where the block has to be held so that the screen's edges cut nothing off. The closer it is to the bin, the more its middle and its
    /// gun's together, and not the point at which it was taken, lies under the pointer.
    /// </summary>
    private float KeptOnScreen(float x, TowerBlockViewMonoComponent block)
    {
        var (start, end) = (CameraComponent.Camera.ViewportToWorld(Vector2.Zero).X, CameraComponent.Camera.ViewportToWorld(Vector2.One).X);
        var (grip, left, right) = (GripOf(block).X, reach.Left * Size, reach.Right * Size);
        x += closeness * (grip - (right - left) / 2);
        return Math.Max(Math.Min(x, end - GapBesideEdge - right + grip), start + GapBesideEdge + left + grip);
    }

    /// <summary>Lets the storeys above fall as soon as the block is outside the tower, and rise again when it comes back.</summary>
    private void TakeOut(bool isOutside)
    {
        if (isOutside == TowerBlocksHolderComponent.TakenOut.IsAlive)
            return;

        TowerBlocksHolderComponent.TakenOut = isOutside ? dragged : default;
        EntityManager.Command(new RedrawTowerBlockCommand());
    }

    private SellAreaInfoComponent? SellAreaUnder(Vector2 point) =>
        EntityManager.GetSingleComponent<SellAreaInfoComponent>() is { } area && area.IsInside(point) ? area : null;

    private static (float Bottom, float Top) SpanOf(Entity block)
    {
        var bottom = block.GetComponent<EngineTransformComponent>().Transform.Position.Y;
        return (bottom, bottom + block.GetOrAddComponent<TowerBlockViewInfoComponent>().Height);
    }

    /// <summary>The block under the pointer, unless a window or a button covers it. The hero cannot be dragged.</summary>
    private bool TryGetBlock([NotNullWhen(true)] out Entity? block, [NotNullWhen(true)] out TowerBlockViewMonoComponent? view)
    {
        (block, view) = (null, null);
        if (GameEngine.Current.Canvases.At(position?.Value ?? default) is not null)
            return false;

        GameEngine.Current.Bodies.AtPoint(Pointer, ContactFilter2DComponent.Filter2D, hits);
        foreach (var hit in hits)
        {
            if (hit.TryGetEntityFromCollision(out block) && block.ContainsMask<TowerPartTagComponent>() && !block.ContainsMask<HeroTagComponent>()
                && block.AsActor().TryGetComponent(out view, lookInChildsToo: true))
                return true;
        }

        return false;
    }

    private void PickUp(Entity block, TowerBlockViewMonoComponent view)
    {
        (dragged, draggingBlock, lift, closeness) = (block.GetAliveEntity(), view, 0, 0);
        view.Host.Get<TweenSequencer>()?.Stop();
        view.Host.LocalScale = DraggingSettingsComponent.Scale;
        view.SetSortingLayer(DraggingSettingsComponent.Layer, DraggingSettingsComponent.SortingOrder);
        view.ShowSelection(true);
        view.ShowOutline(true);
        GunOf(block)?.SetSortingLayer(DraggingSettingsComponent.Layer, DraggingSettingsComponent.ChildrenSortingOrder);
        view.Host.Get<StoreyWeight>()?.Lift(Pointer);
        Measure(view.Host);

        EntityManager.Command(new StartDraggingTowerBlockCommand { TowerBlock = block });
        EntityManager.Command(new ShowTutorialSelectorCommand { Id = TutorialIdentifierMap.MoveBlocksTutorial, Active = false });
    }

    private void Measure(SceneObject body)
    {
        pictures.Clear();
        body.GetAllInTree(pictures, inactiveToo: false);
        reach = default;
        foreach (var picture in pictures)
        {
            var bounds = picture.Bounds;
            reach = (Math.Max(reach.Left, body.Position.X - bounds.Min.X), Math.Max(reach.Right, bounds.Max.X - body.Position.X));
        }
    }

    private void LetGo(bool isSold)
    {
        var (view, block) = (draggingBlock, dragged);
        (dragged, draggingBlock) = (default, null);
        if (!isSold)
            TakeOut(false);
        if (view is null || !block.IsAlive)
            return;

        if (TowerBlocksHolderComponent.TryPutHeroOnTop())
            EntityManager.Command(new RedrawTowerBlockCommand());
        if (isSold)
            Sell(block.Entity);
        else
            PutBack(block.Entity, view);

        EntityManager.Command(new EndDraggingTowerBlockCommand { TowerBlock = block.Entity });
        EntityManager.Command(new ShowTutorialSelectorCommand { Id = TutorialIdentifierMap.MoveBlocksTutorial, Active = true });
        EntityManager.Command(new SaveCommand());
    }

    private void Sell(Entity block)
    {
        PlayerGold.Give(block.SellPrice().Value);
        if (block.TryGetComponent(out CurrentWeaponComponent? current) && current.Weapon.IsAlive)
        {
            current.Weapon.Entity.ZeltDestroyEndOfFrame();
            current.Weapon = default;
        }

        TowerBlocksHolderComponent.RemoveBlock(block);
        TowerBlocksHolderComponent.TakenOut = default;
        block.ZeltDestroyEndOfFrame();
        EntityManager.Command(new RedrawTowerBlockCommand());
    }

    private static void PutBack(Entity block, TowerBlockViewMonoComponent view)
    {
        view.ResetToDefault();
        // On its way it stays before its neighbours and the buttons. Meanwhile its gun may get a new picture.
        var storey = block.GetAliveEntity();
        view.Host.Get<StoreyWeight>()?.Settle(() =>
        {
            view.ResetSortingLayer();
            if (storey.IsAlive)
                GunOf(storey.Entity)?.ResetToDefault();
        });
    }

    private static TowerWeaponViewMonoComponent? GunOf(Entity block) =>
        block.TryGetComponent(out CurrentWeaponComponent? current) && current.Weapon.IsAlive
            ? current.Weapon.Entity.AsActor().SceneObject.GetInTree<TowerWeaponViewMonoComponent>()
            : null;
}
