using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Skin", "Animation", "Sets the skin of the entity's skeleton: the combined one on each new view, then those from commands")]
public sealed class SkeltaSkinSystem : ViewPartSystem<SkeletonRenderer>, IReactCommand<SetSkinCommand>
{
    [Required] public SkeltaCombineSkinComponent SkeltaCombineSkinComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        Wear(SkeltaCombineSkinComponent.CombinedSkin);
    }

    public void CommandReact(SetSkinCommand command) => Wear(command.Skin);

    private void Wear(SkeletonSkin skin)
    {
        if (part is not null)
            part.Skin = skin;
    }
}
