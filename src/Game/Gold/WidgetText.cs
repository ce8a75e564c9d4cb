using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

internal static class WidgetText
{
    /// <summary>Writes on the part of the widget that is called Text, if there is one.</summary>
    public static void WriteText(this Actor actor, string text)
    {
        if (actor.SceneObject.Get<UIAccessMonoComponent>()?.GetRichTextUGUI(UIAccessIdentifierMap.Text) is { } label)
            label.Text = text;
    }
}
