using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

public static class WidgetText
{
    private static readonly int part = IndexGenerator.GenerateIndex("Text");

    /// <summary>Writes on the part of the widget that is called Text, if there is one.</summary>
    public static void WriteText(this Actor actor, string text)
    {
        if (actor.SceneObject.Get<UIAccessMonoComponent>()?.GetRichTextUGUI(part) is { } label)
            label.Text = text;
    }
}
