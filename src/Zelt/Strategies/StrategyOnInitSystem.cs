using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Strategy", "Zelt", "Runs the graphs of an entity that has just started")]
public sealed class StrategyOnInitSystem : BaseSystem, IAfterEntityInit
{
    [Required] public StrategyOnInitComponent StrategyOnInitComponent = null!;

    public override void InitSystem()
    {
    }

    public void AfterEntityInit()
    {
        StrategyOnInitComponent.Strategy?.Begin(Owner);

        var others = Owner.GetComponentsOfTypePooled<IStrategyOnInit>();
        for (var i = 0; i < others.Count; i++)
            others.Items[i].Execute(Owner);
        others.Release();
    }
}
