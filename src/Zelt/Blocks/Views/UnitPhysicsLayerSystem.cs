using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Character", "Enemy", "Puts all bodies of the unit on one physics layer")]
public sealed class UnitPhysicsLayerSystem : ViewPartsSystem<IHavePhysicsLayer>, IReactCommand<SetPhysicsLayerCommand>
{
    [Required] public PhysicsLayerComponent PhysicsLayerComponent = null!;

    public void CommandReact(SetPhysicsLayerCommand command)
    {
        PhysicsLayerComponent.Layer = command.Layer;
        Apply();
    }

    protected override void Apply(IHavePhysicsLayer part) => part.SetPhysicsLayer(PhysicsLayerComponent.Layer);
}
