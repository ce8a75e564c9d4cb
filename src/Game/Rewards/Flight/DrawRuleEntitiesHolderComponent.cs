using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>The entities are destroyed with this component.</remarks>
[Documentation("DrawRule", "Database", "The entities that show how rewards fly, each for one counter and one draw rule")]
public sealed class DrawRuleEntitiesHolderComponent : BaseContainerHolderComponent<DrawRuleTagComponent>, IDisposable
{
    [NonSerialized] public ZeltList<Entity> DrawRulesEntites = new(4);

    public override void Init()
    {
        foreach (var container in containers)
            DrawRulesEntites.Add(container.GetEntity().Init());
    }

    /// <summary>Makes all entities for that counter and draw rule show the reward. If there are none, nothing is shown.</summary>
    public void Draw(DrawGlobalResourceRewardCommand command)
    {
        var reward = command.GlobalResourceRewardCommand;
        foreach (var entity in DrawRulesEntites)
        {
            var rule = entity.GetComponent<DrawRuleTagComponent>();
            if (rule.DrawRuleIdentifiers.Id == reward.DrawRule && rule.CounterIdentifierContainers.Id == reward.CounterID)
                entity.Command(command);
        }
    }

    public void Dispose()
    {
        foreach (var entity in DrawRulesEntites)
            entity.Dispose();
        DrawRulesEntites.Clear();
    }
}

[Documentation("Tag", "DrawRule", "The counter and the draw rule for which this entity shows rewards")]
public sealed class DrawRuleTagComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainers = null!;
    public DrawRuleIdentifier DrawRuleIdentifiers = null!;
}
