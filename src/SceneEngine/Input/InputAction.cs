using System.Numerics;

namespace SceneEngine;

/// <summary>Something that the player does, whatever key or control is used for it.</summary>
public sealed class InputAction
{
    private readonly Input input;
    private readonly string control;
    private bool isListening, isHeld, wasHeld;
    private Vector2 lastValue;

    internal InputAction(Input input, string name, string control) => (this.input, Name, this.control) = (input, name, control);

    /// <summary>Raised when the player presses, or moves a stick from zero. For an action that follows the pointer, only once.</summary>
    public event Action<InputContext>? Started;

    /// <summary>Raised right after <see cref="Started"/> and then whenever the value has changed.</summary>
    public event Action<InputContext>? Performed;

    /// <summary>Raised when the player lets go. An action that follows the pointer never raises it.</summary>
    public event Action<InputContext>? Cancelled;

    public string Name { get; }

    /// <summary>A place in design pixels, the position of a stick, or (1, 0) while something is pressed.</summary>
    public Vector2 Value { get; private set; }

    /// <summary>Starts the action. Before this call it raises no events and its value stays zero.</summary>
    public void Enable()
    {
        if (isListening)
            return;

        isListening = true;
        input.Listen(this);
    }

    public override string ToString() => Name;

    internal void Look()
    {
        (wasHeld, lastValue) = (isHeld, Value);
        switch (control)
        {
            case InputActions.Press:
                isHeld = input.IsDown;
                Value = isHeld ? Vector2.UnitX : Vector2.Zero;
                break;
            case InputActions.Pointer:
                isHeld = true;
                Value = input.Pointer;
                break;
            default:
                Value = input.SignalOf(control);
                isHeld = Value != Vector2.Zero;
                break;
        }
    }

    internal void Tell(EngineLog log)
    {
        if (isHeld && !wasHeld)
            Tell(Started, InputPhase.Started, log);
        if (isHeld && (!wasHeld || Value != lastValue))
            Tell(Performed, InputPhase.Performed, log);
        if (!isHeld && wasHeld)
            Tell(Cancelled, InputPhase.Cancelled, log);
    }

    private void Tell(Action<InputContext>? listeners, InputPhase phase, EngineLog log)
    {
        var context = new InputContext(this, phase, Value);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(context);
            }
            catch (Exception e)
            {
                log.Error($"{phase} of input action {Name}", e);
            }
        }
    }
}
