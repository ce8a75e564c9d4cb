using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tutorial", "Player",
    "The steps of the tutorial in the order in which they are shown. The save keeps the index of the next one.")]
public sealed class TutorialsDataHolderComponent : BaseComponent
{
    public TutorialDataBluePrint[] Tutorials = [];

    public bool TryGetTutorialDataBluePrint(int id, [NotNullWhen(true)] out TutorialDataBluePrint? data)
    {
        data = Array.Find(Tutorials, tutorial => tutorial.TutorialId == id);
        return data is not null;
    }
}

[Documentation("Tutorial", "Player", "Templates that are spawned when the tutorial starts. Its other markers belong to the windows.")]
public sealed class TutorialsActorsHolderComponent : BaseComponent
{
    public ActorContainer[] Containers = [];
}
