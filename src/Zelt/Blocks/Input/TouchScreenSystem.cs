using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Player", "Input", "Tells all worlds how the player drags and zooms on the actor's TouchScreen")]
public sealed class TouchScreenSystem : BaseSystem, IHaveActor
{
    private TouchScreen? touchScreen;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        touchScreen = Actor!.SceneObject.GetInTree<TouchScreen>()!;
        touchScreen.Drag += DragProcessing;
        touchScreen.Zoom += ZoomProcessing;
    }

    /// <summary>Unsubscribes, since the actor's object may be used again for another entity.</summary>
    public override void Dispose()
    {
        base.Dispose();
        if (touchScreen is null)
            return;

        touchScreen.Drag -= DragProcessing;
        touchScreen.Zoom -= ZoomProcessing;
    }

    private static void DragProcessing(Vector2 startDrag, Vector2 delta) =>
        EntityManager.Command(new ScreenDragCommand { Delta = delta }, EntityManager.AllWorld);

    private static void ZoomProcessing(float value) => EntityManager.Command(new ScreenZoomCommand { Value = value }, EntityManager.AllWorld);
}
