using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The steps of the tutorial in the order in which the player meets them. The save keeps the place of the next one.</summary>
public sealed class TutorialsDataHolderComponent : BaseComponent
{
    public TutorialDataBluePrint[] Tutorials = [];

    public bool TryGetTutorialDataBluePrint(int id, [NotNullWhen(true)] out TutorialDataBluePrint? data)
    {
        data = Array.Find(Tutorials, tutorial => tutorial.TutorialId == id);
        return data is not null;
    }
}

/// <summary>What the tutorial brings into the world by itself. Its other markers lie in the windows.</summary>
public sealed class TutorialsActorsHolderComponent : BaseComponent
{
    public ActorContainer[] Containers = [];
}
