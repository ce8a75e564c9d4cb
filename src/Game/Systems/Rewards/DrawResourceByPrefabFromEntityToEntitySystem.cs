using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Every unit of a reward is an icon that flies from one entity to the other.</summary>
public sealed class DrawResourceByPrefabFromEntityToEntitySystem : BaseDrawResourceSystem
{
    protected override async Task Draw(GlobalResourceRewardCommand reward)
    {
        if (!reward.From.IsAlive || !reward.To.IsAlive)
            return;

        var (start, target) = (reward.From.Entity.GetPosition(), reward.To.Entity.GetTransform());
        for (var i = 0; i < reward.Amount; i++)
        {
            Send(new MoveResourceContext
            {
                Resource = await CreateResource(start),
                CounterID = reward.CounterID,
                Amount = 1,
                StartPosition = start,
                TargetTransform = target,
                AlternativeTargetPosition = target.Position,
                Duration = DrawMoveConfigComponent.Duration,
            });
        }
    }

    protected override Vector3 TargetOf(in MoveResourceContext resource) => resource.AlternativeTargetPosition;
}
