using SceneEngine;

namespace ZeltFramework.Engine.Editor;

/// <summary>
/// A record of what a template contains at this moment, including what it takes from others. For people to read, store and compare.
/// </summary>
public struct History(EntityContainer entityContainer)
{
    public string Name = entityContainer.Name;

    /// <summary>In the format of <see cref="DateTime.ToBinary"/>.</summary>
    public long DateTimeSave = DateTime.Now.ToBinary();

    public List<ComponentHistory> componentHistories = [.. entityContainer.Components.Select(bluePrint => new ComponentHistory(bluePrint))];
    public List<SystemHistory> systemHistories = [.. entityContainer.Systems.Select(bluePrint => new SystemHistory(bluePrint))];
}

public struct ComponentHistory(ComponentBluePrint componentBluePrint)
{
    /// <summary>The hash of the name.</summary>
    public int Index = componentBluePrint.GetZeltComponent.GetTypeHashCode;

    public string Name = componentBluePrint.GetZeltComponent.GetType().Name;
    public string JSON = DocumentWriter.Write(componentBluePrint.GetZeltComponent);
}

/// <inheritdoc cref="ComponentHistory"/>
public struct SystemHistory(SystemBaseBluePrint systemBluePrint)
{
    /// <inheritdoc cref="ComponentHistory.Index"/>
    public int Index = systemBluePrint.GetTypeIndex();

    public string Name = systemBluePrint.GetSystem.GetType().Name;
    public string JSON = DocumentWriter.Write(systemBluePrint.GetSystem);
}
