using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Tells an entity's components, then its systems, when its view was added or is about to be removed.</summary>
public static class AfterViewService
{
    public static void ProcessAfterView(Entity entity, SceneObject view)
    {
        entity.AddComponent(new ViewReadyTagComponent { View = view });
        TellAll(entity, static listener => listener.InitAfterView());
    }

    /// <summary>Called while the view still exists.</summary>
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

        // Not the systems that are added meanwhile, which find out about the view during their own start.
        entity.ForEachSystem(system =>
        {
            if (system is IInitAfterView listener)
                news(listener);
        });
    }
}
