using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>A template by its address, for whoever cannot hold the template itself.</summary>
public readonly record struct EntityContainerReference(string guid)
{
    /// <summary>Null when there is none.</summary>
    public EntityContainer? Asset => GameEngine.Current.Assets.Find<EntityContainer>(guid);
}
