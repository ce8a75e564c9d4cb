using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>When an actor takes an entity and starts it. In the other modes whoever made the actor does it.</summary>
public enum InitActorMode
{
    Default = 0,
    InitOnStart = 1,
    InitOnAwake = 3,
    TryToLoadOrInitOnStart = 2,
}

public enum GuidGenerationRule
{
    /// <summary>Every entity of the actor gets a new GUID.</summary>
    Default = 0,

    /// <summary>All entities of the actor have the same GUID: the one in its document, or else that of the first.</summary>
    PersistentUnique = 1,
}

public interface IInitModule
{
    Guid Guid { get; }

    string? ID { get; }

    void SetID(string id);
}

/// <summary>How an actor comes to its entity.</summary>
public sealed class ActorInitModule : IInitModule
{
    [Stored] private InitActorMode initActorMode = InitActorMode.Default;
    [Stored] private GuidGenerationRule guidRule = GuidGenerationRule.Default;
    [Stored] private string guid = "";
    [Stored] private int worldIndex = 0;
    [Stored] private string? iD;

    private Guid current;

    /// <summary>For the actor's next entity, so by the default rule each look gives a new one.</summary>
    public Guid Guid
    {
        get
        {
            if (guidRule == GuidGenerationRule.Default)
                current = Guid.NewGuid();
            else if (current == default)
                current = guid.Length > 0 ? Guid.Parse(guid) : Guid.NewGuid();

            return current;
        }
    }

    public string? ID => iD;

    public InitActorMode InitActorMode => initActorMode;

    public int WorldIndex => worldIndex;

    public GuidGenerationRule GuidRule => guidRule;

    /// <summary>An actor without an ID is called like its object.</summary>
    public void InitModule(Actor actor)
    {
        if (string.IsNullOrEmpty(iD))
            iD = actor.SceneObject.Name;
    }

    public void SetID(string id) => iD = id;

    public void SetGuid(Guid guid) => current = guid;
}
