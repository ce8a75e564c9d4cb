using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Makes the main canvas ready for windows once the game has started.</summary>
public sealed class AdditionalCanvasesSystem : BaseSystem, INotCore, IGlobalStart
{
    [Required] public MainCanvasTagComponent MainCanvasTagComponent = null!;

    public override void InitSystem()
    {
    }

    public void GlobalStart() => MainCanvasTagComponent.GatherAdditionalCanvases();
}
