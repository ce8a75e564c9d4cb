namespace SceneEngine;

/// <summary>Actions that belong together.</summary>
public sealed class InputMap(string name, InputAction[] actions)
{
    public string Name => name;
    public IReadOnlyList<InputAction> Actions => actions;

    public void Enable()
    {
        foreach (var action in actions)
            action.Enable();
    }
}
