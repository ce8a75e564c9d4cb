using SceneEngine;

namespace Systems;

/// <summary>Tells what happens to one input action, with the number by which the game knows it.</summary>
public sealed class UpdateableAction : IDisposable
{
    private readonly InputAction action;
    private readonly int index;

    private bool isPressed;
    private InputContext cachedForUpdate;

    public UpdateableAction(int index, InputAction action)
    {
        this.index = index;
        this.action = action;
        action.Started += Started;
        action.Performed += Updated;
        action.Performed += Performed;
        action.Cancelled += Ended;
    }

    public event Action<int, InputContext>? OnStart;

    public event Action<int, InputContext>? OnEnd;

    /// <summary>With what was performed last.</summary>
    public event Action<int, InputContext>? OnUpdate;

    public event Action<int, InputContext>? OnPerformed;

    /// <summary>Once a frame. From its first performance on the action counts as pressed for good: listeners know when they stop.</summary>
    public void UpdateAction()
    {
        if (isPressed)
            OnUpdate?.Invoke(index, cachedForUpdate);
    }

    public void Dispose()
    {
        action.Started -= Started;
        action.Performed -= Updated;
        action.Performed -= Performed;
        action.Cancelled -= Ended;
        OnStart = OnEnd = OnUpdate = OnPerformed = null;
    }

    private void Started(InputContext context) => OnStart?.Invoke(index, context);

    private void Updated(InputContext context)
    {
        cachedForUpdate = context;
        isPressed = true;
    }

    private void Performed(InputContext context) => OnPerformed?.Invoke(index, context);

    private void Ended(InputContext context) => OnEnd?.Invoke(index, context);
}
