using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>Marks a window's identifier that only makes sense if a <see cref="UIBluePrint"/> says how to show the window.</summary>
public sealed class ShownWindowAttribute : ValueFormAttribute
{
    public override object? Read(DocumentValue value, Type type)
    {
        var window = (UIIdentifier?)value.Read(type);
        if (window is not null)
        {
            value.CheckLater(window, () => value.File.Assets.All<UIBluePrint>().Any(bluePrint => bluePrint.UIType == window),
                $"no document in ui/blueprints shows {window.Name}");
        }

        return window;
    }
}
