using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Tells an entity's components, then its systems, that its view has come or goes.</summary>
public static class AfterViewService
{
    public static void ProcessAfterView(Entity entity, SceneObject view)
    {
        entity.AddComponent(new ViewReadyTagComponent { View = view });
        TellAll(entity, static listener => listener.InitAfterView());
    }

    /// <summary>Comes while the view is still there.</summary>
    public static void ProcessReset(Entity entity)
    {
        entity.RemoveComponent<ViewReadyTagComponent>();
        TellAll(entity, static listener => listener.Reset());
    }

    internal static void TellAll(Entity entity, Action<IInitAfterView> news)
    {
        var components = entity.GetComponentsOfTypePooled<IInitAfterView>();
        for (var i = 0; i < components.Count; i++)
            Hook.Call(components.Items[i], news);
        components.Release();

        // By index: a system may get others in its hook, which learn of the view in their own start.
        for (var i = 0; i < entity.Systems.Count; i++)
        {
            if (entity.Systems[i] is IInitAfterView system)
                Hook.Call(system, news);
        }
    }
}
