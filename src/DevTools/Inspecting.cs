using System.Reflection;
using SceneEngine;

namespace DevTools;

// For trying scripts in a scene: a button that calls them, and a label that shows what they hold.

/// <summary>Makes its button call a method of a script on another object.</summary>
public sealed class ActionButton : Script
{
    [Stored] private SceneObject target = null!;
    [Stored] private string action = "";

    protected override void Awake()
    {
        foreach (var script in target.Scripts)
        {
            if (script.GetType().GetMethod(action, []) is not { } method)
                continue;

            Host.Get<Button>()!.Clicked += method.CreateDelegate<Action>(script);
            return;
        }

        throw new MissingMethodException($"no script on {target} can {action}");
    }
}

/// <summary>Makes its label show a field of a script on another object, written as in documents.</summary>
public sealed class ValueLabel : Script
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    [Stored] private SceneObject target = null!;
    [Stored] private string field = "";

    private Func<object?> read = null!;

    protected override void Awake()
    {
        foreach (var script in target.Scripts)
        {
            if (script.GetType().GetField(field, Any) is not { } found)
                continue;

            read = () => found.GetValue(script);
            return;
        }

        throw new MissingFieldException($"no script on {target} holds {field}");
    }

    protected override void LateUpdate() => Host.Get<Label>()!.Text = DocumentWriter.Write(read());
}
