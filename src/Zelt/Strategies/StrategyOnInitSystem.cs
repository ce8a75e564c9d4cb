using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Strategy", "Zelt", "Runs certain behaviour graphs once, when their entity has started")]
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
