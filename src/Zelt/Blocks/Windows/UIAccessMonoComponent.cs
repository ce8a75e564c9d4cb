using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>An element of a view and the name by which systems ask for it. Several elements may share one.</summary>
public struct AccessToIdentifier<T> where T : class
{
    public UIAccessIdentifier UIAccessIdentifier;
    public T Value;
}

/// <remarks>The first of a name is asked for by Get..., null when there is none; all of them by the plural, whose array the caller releases.</remarks>
[Documentation("UI", "Tells systems where the parts of a view are")]
public sealed class UIAccessMonoComponent : Script
{
    public AccessToIdentifier<Actor>[] Actors = [];
    public AccessToIdentifier<Image>[] Images = [];
    public AccessToIdentifier<Button>[] Buttons = [];
    public AccessToIdentifier<CanvasGroup>[] CanvasGroups = [];
    public AccessToIdentifier<CanvasRect>[] RectTransforms = [];
    public AccessToIdentifier<Label>[] RichTextUGUIs = [];

    /// <summary>Objects of which any script can be asked for.</summary>
    public AccessToIdentifier<SceneObject>[] GenericAccess = [];

    public AccessToIdentifier<UIAccessMonoComponent>[] UIAccessMonoComponents = [];

    public Actor? GetActor(int id) => Get(id, Actors);

    public Image? GetImage(int id) => Get(id, Images);

    public Button? GetButton(int id) => Get(id, Buttons);

    public CanvasGroup? GetCanvasGroup(int id) => Get(id, CanvasGroups);

    public CanvasRect? GetRectTransform(int id) => Get(id, RectTransforms);

    public Label? GetRichTextUGUI(int id) => Get(id, RichTextUGUIs);

    public UIAccessMonoComponent? GetUIAccess(int id) => Get(id, UIAccessMonoComponents);

    public ZeltPooledArray<Actor> GetActors(int id) => GetArray(id, Actors);

    public ZeltPooledArray<CanvasRect> GetRectTransforms(int id) => GetArray(id, RectTransforms);

    public ZeltPooledArray<UIAccessMonoComponent> GetUIAccessElements(int id) => GetArray(id, UIAccessMonoComponents);

    /// <summary>The script on the first object of that name; null when that one has none, whatever the others have.</summary>
    public T? GetGenericComponent<T>(int id) where T : class => Get(id, GenericAccess)?.Get<T>();

    /// <summary>The scripts on all objects of that name. The caller releases the array.</summary>
    public ZeltPooledArray<T> GetGenericComponents<T>(int id) where T : class
    {
        var found = ZeltPooledArray<T>.GetArray(GenericAccess.Length);
        foreach (var access in GenericAccess)
        {
            if (access.UIAccessIdentifier.Id == id && access.Value.Get<T>() is { } script)
                found.Add(script);
        }

        return found;
    }

    private static T? Get<T>(int id, AccessToIdentifier<T>[] array) where T : class
    {
        foreach (var access in array)
        {
            if (access.UIAccessIdentifier.Id == id)
                return access.Value;
        }

        return null;
    }

    private static ZeltPooledArray<T> GetArray<T>(int id, AccessToIdentifier<T>[] array) where T : class
    {
        var found = ZeltPooledArray<T>.GetArray(array.Length);
        foreach (var access in array)
        {
            if (access.UIAccessIdentifier.Id == id)
                found.Add(access.Value);
        }

        return found;
    }
}
