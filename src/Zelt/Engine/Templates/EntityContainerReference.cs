using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>A template's address, for code that cannot refer to the template itself.</summary>
public readonly record struct EntityContainerReference(string guid)
{
    /// <summary>Null when there is no such template.</summary>
    public EntityContainer? Asset => GameEngine.Current.Assets.Find<EntityContainer>(guid);
}
