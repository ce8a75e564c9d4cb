using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

public static class WidgetText
{
    private static readonly int part = IndexGenerator.GenerateIndex("Text");

    /// <summary>Sets the text of the widget's part called Text, if there is one.</summary>
    public static void WriteText(this Actor actor, string text) => LabelOf(actor)?.Text = text;

    /// <inheritdoc cref="WriteText"/>
    public static void WriteNumber(this Actor actor, double number, Func<double, string> write) => LabelOf(actor)?.WriteNumber(number, write);

    /// <summary>If the label has a <see cref="RollingNumber"/>, the number counts up or down to the new value.</summary>
    public static void WriteNumber(this Label label, double number, Func<double, string> write)
    {
        if (label.Host.Get<RollingNumber>() is { } rolling)
            rolling.RunTo(number, write);
        else
            label.Text = write(number);
    }

    private static Label? LabelOf(Actor widget) => widget.SceneObject.Get<UIAccessMonoComponent>()?.GetRichTextUGUI(part);
}
