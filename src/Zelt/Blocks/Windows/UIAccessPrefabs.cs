using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

public struct UIAccessToPrefab
{
    public UIAccessIdentifier Identifier;
    public ObjectTemplate Prfb;
}

/// <summary>Templates from which systems create further parts of a view.</summary>
public sealed class UIAccessPrefabs : Script
{
    public UIAccessToPrefab[] UIAccessToPrefabs = [];

    public ObjectTemplate? GetPrefab(int id)
    {
        foreach (var access in UIAccessToPrefabs)
        {
            if (access.Identifier.Id == id)
                return access.Prfb;
        }

        Engine.Log.Error($"we dont have such prfb for id {id} on {Host.Path}");
        return null;
    }
}
