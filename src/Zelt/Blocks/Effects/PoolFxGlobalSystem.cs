using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("FX", "Poolable", "Shows effects at places of the world. Each has to return to its pool by itself.")]
public sealed class PoolFxGlobalSystem : BaseSystem, IReactGlobalCommand<SpawnFXToCoordCommand>
{
    private const int StartNumberOfFXinPool = 10;

    [Required] private VisualFXHolderComponent fXHolderComponent = null!;
    [Single] private PoolingSystem poolingSystem = null!;

    public override void InitSystem()
    {
        foreach (var link in fXHolderComponent.FXLinks)
            GameEngine.Current.MainThread.Forget(poolingSystem.Warmup(link.AssetReference, StartNumberOfFXinPool));
    }

    public void CommandGlobalReact(SpawnFXToCoordCommand command)
    {
        if (fXHolderComponent.TryGetReferenceToFX(command.FXId, out var effect))
            GameEngine.Current.MainThread.Forget(Show(effect, command));
        else
            ZeltDebug.LogError($"dont have fx poolable for id {command.FXId}");
    }

    private async Task Show(ObjectTemplate effect, SpawnFXToCoordCommand command)
    {
        var view = await poolingSystem.GetViewFromPool(effect, command.Coord);
        view.Get<SkeltaAnimationExecutorComponent>()?.StartOnPooling();
    }
}
