using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Only the first point in a frame is checked. Later calls in this frame return the same answer, even for other points.</remarks>
[Documentation("UI", "Input", "Knows whether a point of the screen lies on a widget that catches presses")]
public sealed class InputOverUIComponent : BaseComponent
{
    [Stored] private InputIdentifier? inputIdentifier = null;

    private InputAction? inputAction;
    private bool isOverUI;
    private int frameCount;

    public override void Init()
    {
        if (inputIdentifier is not null)
            Owner.World.GetSingleComponent<InputActionsComponent>()?.TryGetInputAction(inputIdentifier.Name, out inputAction);
    }

    /// <summary>Checks the point at which the player points.</summary>
    public bool InputOverUI() => InputOverUI(inputAction?.Value ?? default);

    /// <param name="screenPos">In design pixels.</param>
    public bool InputOverUI(Vector2 screenPos)
    {
        var engine = GameEngine.Current;
        if (engine.Clock.Frame != frameCount)
        {
            isOverUI = engine.Canvases.At(screenPos) is not null;
            frameCount = engine.Clock.Frame;
        }

        return isOverUI;
    }
}
