using SceneEngine;

namespace Systems;

/// <summary>Reports the events of one input action, together with the action's identifier.</summary>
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

    /// <summary>Comes with every <see cref="UpdateAction"/>, with the context of the last time the action was performed.</summary>
    public event Action<int, InputContext>? OnUpdate;

    public event Action<int, InputContext>? OnPerformed;

    /// <summary>
    /// Call it once a frame. Once the action was performed for the first time, it keeps raising
    /// <see cref="OnUpdate"/>, even after the action has ended.
    /// </summary>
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
