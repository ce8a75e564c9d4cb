using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

public static class WidgetText
{
    private static readonly int part = IndexGenerator.GenerateIndex("Text");

    /// <summary>Writes on the part of the widget that is called Text, if there is one.</summary>
    public static void WriteText(this Actor actor, string text) => LabelOf(actor)?.Text = text;

    /// <inheritdoc cref="WriteText"/>
    public static void WriteNumber(this Actor actor, double number, Func<double, string> write) => LabelOf(actor)?.WriteNumber(number, write);

    /// <summary>The number runs to its new value where the label has a <see cref="RollingNumber"/>.</summary>
    public static void WriteNumber(this Label label, double number, Func<double, string> write)
    {
        if (label.Host.Get<RollingNumber>() is { } rolling)
            rolling.RunTo(number, write);
        else
            label.Text = write(number);
    }

    private static Label? LabelOf(Actor widget) => widget.SceneObject.Get<UIAccessMonoComponent>()?.GetRichTextUGUI(part);
}
