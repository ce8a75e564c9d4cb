namespace SceneEngine;

/// <summary>
/// The document input.json: maps of actions, each with the control that triggers it. "press" is the left
/// mouse button or a finger, "pointer" its place, and "screen/..." a control that the game draws itself.
/// </summary>
public sealed class InputActions : Asset
{
    internal const string Press = "press", Pointer = "pointer";
    private const string OnScreen = "screen/";

    private readonly List<(string Name, List<(string Name, string Control)> Actions)> written = [];

    /// <summary>In the document's order. Each engine has actions of its own; these belong to the engine that runs on this thread.</summary>
    public IReadOnlyList<InputMap> Maps => GameEngine.Current.Input.MapsOf(this);

    protected internal override void Read(DocumentValue document)
    {
        foreach (var map in document.Members())
        {
            var actions = new List<(string, string)>();
            foreach (var action in map.Members())
            {
                if (action.Text() is not { } control)
                    continue;

                if (control is Press or Pointer || control.StartsWith(OnScreen, StringComparison.Ordinal))
                    actions.Add((action.Name, control));
                else
                    action.Unknown("control", control, [Press, Pointer, OnScreen]);
            }

            written.Add((map.Name, actions));
        }
    }

    internal InputMap[] MakeMaps(Input input) => [.. written.Select(map =>
        new InputMap(map.Name, [.. map.Actions.Select(action => new InputAction(input, action.Name, action.Control))]))];
}
