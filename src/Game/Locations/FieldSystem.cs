using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Location", "Measures the battle field when a location begins: its picture gives the height, the camera's view the width")]
public sealed class FieldSystem : BaseSystem, IHaveActor
{
    [Required] public FieldInfoComponent FieldInfoComponent = null!;

    private FieldViewMonoComponent fieldView = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        fieldView = Actor!.SceneObject.Get<FieldViewMonoComponent>()!;
        MeasureView(EntityManager.GetSingleComponent<CameraComponent>()!.Camera);

        var field = fieldView.SpriteRenderer;
        field.Size = field.Size with { X = FieldInfoComponent.CameraToWorldsBounds.Size.X };
        FieldInfoComponent.FieldBounds = field.Bounds;
        FieldInfoComponent.AirBounds = new Bounds(FieldInfoComponent.Center, Vector3.Zero)
            .With(FieldInfoComponent.LeftTopCorner)
            .With(new Vector3(FieldInfoComponent.RightBottomCorner.X, field.Bounds.Max.Y, 0));
    }

    private void MeasureView(Camera camera)
    {
        FieldInfoComponent.Center = new Vector3(camera.ViewportToWorld(new Vector2(0.5f, 0.5f)), 0);
        FieldInfoComponent.LeftTopCorner = new Vector3(camera.ViewportToWorld(new Vector2(0, 1)), 0);
        FieldInfoComponent.RightBottomCorner = new Vector3(camera.ViewportToWorld(new Vector2(1, 0)), 0);
        FieldInfoComponent.CameraToWorldsBounds = new Bounds(FieldInfoComponent.Center, Vector3.Zero)
            .With(FieldInfoComponent.LeftTopCorner)
            .With(FieldInfoComponent.RightBottomCorner);
    }
}
