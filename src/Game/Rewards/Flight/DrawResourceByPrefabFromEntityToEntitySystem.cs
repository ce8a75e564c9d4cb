using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("DrawRule", "Resources", "Every unit of a reward is an icon that flies from one entity to the other")]
public sealed class DrawResourceByPrefabFromEntityToEntitySystem : BaseDrawResourceSystem
{
    [Required] public DrawMoveConfigComponent DrawMoveConfigComponent = null!;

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

    protected override void Place(in MoveResourceContext resource, float progress) =>
        resource.Resource.Position =
            DrawMoveConfigComponent.GetPosition(resource.StartPosition, resource.AlternativeTargetPosition, progress);
}
