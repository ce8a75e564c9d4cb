using System.Numerics;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Follows the finger that moves a stick. All places are in design pixels.</summary>
public interface IStickFollowSystem
{
    void ProcessPointerDown(Vector2 position);

    void ProcessPointerUp(Vector2 position);

    void ProcessDrag(Vector2 position);
}

[Documentation("Zelt", "Input",
    "Moves the stick to the finger, and its knob as far as the radius allows. If the finger moves farther, the base follows.")]
[BluePrint]
public sealed class StickFollowSystem : BaseSystem, IStickFollowSystem, IHaveActor, IUpdatable, IAfterEntityInit
{
    [Required] public RadiusComponent RadiusComponent = null!;

    private StickWidget stick = null!;
    private StickInputSystem stickInputSystem = null!;

    /// <summary>Where the finger was last; null while nobody holds the stick.</summary>
    private Vector2? lastCursorPos;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void AfterEntityInit()
    {
        stick = Actor!.SceneObject.GetInTree<StickWidget>()!;
        stickInputSystem = Owner.GetSystem<StickInputSystem>()!;
    }

    public void ProcessPointerDown(Vector2 position)
    {
        lastCursorPos = position;
        stick.SetPosition(position);
    }

    public void ProcessDrag(Vector2 position)
    {
        lastCursorPos = position;
        stick.Delta = KnobAt(position) / RadiusComponent.Radius;
    }

    public void ProcessPointerUp(Vector2 position) => Release();

    public void UpdateLocal()
    {
        if (lastCursorPos is not { } finger)
            return;

        // While the panel is switched off, it is not told that the finger was lifted.
        if (stickInputSystem.IsPinched || Actor!.Engine.Input.Touches.IsEmpty)
        {
            Release();
            return;
        }

        var knob = KnobAt(finger);
        var rest = finger - stick.Center - knob;
        stick.Rect.AnchoredPosition = knob;
        if (rest != Vector2.Zero)
            stick.UpdatePosition(Vector2.Normalize(rest));
    }

    private void Release()
    {
        lastCursorPos = null;
        stick.RestorePosition();
    }

    /// <summary>The knob's distance from the middle for this place of the finger.</summary>
    private Vector2 KnobAt(Vector2 finger)
    {
        var (way, radius) = (finger - stick.Center, RadiusComponent.Radius);
        return way.Length() <= radius ? way : Vector2.Normalize(way) * radius;
    }
}
