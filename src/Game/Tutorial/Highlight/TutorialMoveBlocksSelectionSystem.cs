using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tutorial", "Tower", "The marker on the block that the player is asked to move; hidden while they drag one")]
public sealed class TutorialMoveBlocksSelectionSystem : BaseSystem, IHaveActor,
    IReactGlobalCommand<TutorialStageCommand>, IReactGlobalCommand<ShowTutorialSelectorCommand>
{
    /// <summary>The place of the marked block, counted from 0 at the bottom: it has blocks both under it and above it.</summary>
    private const int MarkedBlock = 2;

    [Required] public TutorialStageTagComponent TutorialStageTagComponent = null!;

    private bool stageIsActive;

    public Actor? Actor { get; set; }

    public override void InitSystem() => Show(false);

    public void CommandGlobalReact(TutorialStageCommand command)
    {
        if (command.Id != TutorialStageTagComponent.TutorialId)
            return;

        stageIsActive = command.Active;
        Show(stageIsActive);
        if (stageIsActive)
            Actor!.SceneObject.Position = GetNeededBlockPosition();
    }

    public void CommandGlobalReact(ShowTutorialSelectorCommand command)
    {
        if (stageIsActive && command.Id == TutorialStageTagComponent.TutorialId)
            Show(command.Active);
    }

    /// <summary>The place of the block to mark, or the middle of the world when the tower has too few blocks.</summary>
    public Vector3 GetNeededBlockPosition() =>
        TowerBlocksHolderComponent.Current is { Blocks: var blocks } && blocks.Count > MarkedBlock
        && blocks[MarkedBlock] is { IsAlive: true } block
            ? block.Entity.GetComponent<EngineTransformComponent>().Transform.Position
            : Vector3.Zero;

    private void Show(bool isShown) => Actor!.SceneObject.Active = isShown;
}
