using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Weapon", "Forgets the targets that a volley has hit as soon as none of its pellets is in the air")]
public sealed class ProjectileBatchSystem : BaseSystem, ILateUpdatable
{
    [Required] public ProjectileBatchesGlobalComponent ProjectileBatchesGlobalComponent = null!;

    private readonly Queue<int> batchIdsToClear = [];

    private EntitiesFilter projectileFilter = null!;

    public override void InitSystem() =>
        projectileFilter = EntityManager.GetFilter(Filter.Get<ProjectileBatchComponent>(), Filter.Get<IsDeadTagComponent>());

    public void UpdateLateLocal()
    {
        var batches = ProjectileBatchesGlobalComponent.ProjectileBatchesWithShotTargets;
        if (batches.Count == 0 || EntityManager.GetSingleComponent<GameStateComponent>()?.CurrentState != GameStateIdentifierMap.BattleState)
            return;

        foreach (var (id, _) in batches)
        {
            if (!IsFlying(id))
                batchIdsToClear.Enqueue(id);
        }

        while (batchIdsToClear.TryDequeue(out var id))
            ProjectileBatchesGlobalComponent.ClearBatch(id);
    }

    private bool IsFlying(int batchId)
    {
        foreach (var projectile in projectileFilter)
        {
            if (projectile.GetComponent<ProjectileBatchComponent>().BatchId == batchId)
                return true;
        }

        return false;
    }
}
