using ZeltFramework.Core;

namespace Components;

[Documentation("Containers", "Character", "Names the template that the entity was made from")]
[ZeltDefaultResolver]
public sealed class ActorContainerID : BaseComponent, IDisposable
{
    private const int NotComputed = -1;

    private int containerID = NotComputed;

    [Field(0)] public string ID = null!;

    /// <summary>The hash of the template's name, or -1 when there is no name.</summary>
    public int ContainerIndex
    {
        get
        {
            if (containerID == NotComputed && ID is not null)
                containerID = IndexGenerator.GenerateIndex(ID);

            return containerID;
        }
    }

    public void Dispose() => containerID = NotComputed;
}
