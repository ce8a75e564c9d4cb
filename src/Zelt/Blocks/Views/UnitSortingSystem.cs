using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Character", "Sets the sorting order by which the unit is drawn in front of or behind others")]
public sealed class UnitSortingSystem : ViewPartsSystem<IHaveRendererSorting>, IReactCommand<SetSortingCommand>
{
    [Required] public SortingOrderComponent SortingOrderComponent = null!;

    public void CommandReact(SetSortingCommand command)
    {
        SortingOrderComponent.SortingOrder = command.SortingOrder;
        Apply();
    }

    protected override void Apply(IHaveRendererSorting part) => part.SetSortingOrder(SortingOrderComponent.SortingOrder);
}
