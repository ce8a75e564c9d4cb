using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tutorial", "Player",
    "The steps of the tutorial in the order in which the player meets them. The save keeps the place of the next one.")]
public sealed class TutorialsDataHolderComponent : BaseComponent
{
    public TutorialDataBluePrint[] Tutorials = [];

    public bool TryGetTutorialDataBluePrint(int id, [NotNullWhen(true)] out TutorialDataBluePrint? data)
    {
        data = Array.Find(Tutorials, tutorial => tutorial.TutorialId == id);
        return data is not null;
    }
}

[Documentation("Tutorial", "Player", "What the tutorial brings into the world by itself. Its other markers lie in the windows.")]
public sealed class TutorialsActorsHolderComponent : BaseComponent
{
    public ActorContainer[] Containers = [];
}
