using Components;
using MessagePack;
using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

// The saved forms of the framework's components that have saved members. Existing saves contain
// the key numbers, so these must never change. In data from a save, any text or list may be missing.

[MessagePackObject]
public struct ActorContainerIDResolver : IComponentResolver<ActorContainerIDResolver, ActorContainerID>, IData
{
    [Key(0)] public string? ID;

    public static ActorContainerIDResolver In(ActorContainerID data) => new() { ID = data.ID };

    public readonly void Out(ref ActorContainerID data) => data.ID = ID ?? "";
}

[MessagePackObject]
public struct AnimatorStateComponentResolver : IComponentResolver<AnimatorStateComponentResolver, AnimatorStateComponent>, IData
{
    [Key(0)] public AnimatorStateResolver State;

    public static AnimatorStateComponentResolver In(AnimatorStateComponent data) => new() { State = AnimatorStateResolver.In(data.State) };

    public readonly void Out(ref AnimatorStateComponent data) => State.Out(ref data.State);
}

[MessagePackObject]
public struct AppVersionComponentResolver : IComponentResolver<AppVersionComponentResolver, AppVersionComponent>, IData
{
    [Key(0)] public int Version;

    public static AppVersionComponentResolver In(AppVersionComponent data) => new() { Version = data.Version };

    public readonly void Out(ref AppVersionComponent data) => data.Version = Version;
}

[MessagePackObject]
public struct PredicatesComponentResolver : IComponentResolver<PredicatesComponentResolver, PredicatesComponent>, IData
{
    [Key(0)] public byte[]? savePredicates;

    public static PredicatesComponentResolver In(PredicatesComponent data) => new() { savePredicates = data.savePredicates };

    public readonly void Out(ref PredicatesComponent data) => data.savePredicates = savePredicates ?? [];
}

[MessagePackObject]
public struct QuestsHistoryComponentResolver : IComponentResolver<QuestsHistoryComponentResolver, QuestsHistoryComponent>, IData
{
    [Key(0)] public QuestStageInfo[]? CompletedStages;
    [Key(1)] public QuestGroupInfo[]? CompletedGroups;
    [Key(2)] public QuestDataInfo[]? CompletedQuests;

    public static QuestsHistoryComponentResolver In(QuestsHistoryComponent data) => new()
    {
        CompletedStages = [.. data.CompletedStages],
        CompletedGroups = [.. data.CompletedGroups],
        CompletedQuests = [.. data.CompletedQuests],
    };

    public readonly void Out(ref QuestsHistoryComponent data) =>
        (data.CompletedStages, data.CompletedGroups, data.CompletedQuests) =
            ([.. CompletedStages ?? []], [.. CompletedGroups ?? []], [.. CompletedQuests ?? []]);
}

[MessagePackObject]
public struct QuestsStateComponentResolver : IComponentResolver<QuestsStateComponentResolver, QuestsStateComponent>, IData
{
    [Key(0)] public QuestStageInfo[]? ActiveStages;
    [Key(1)] public QuestGroupInfo[]? ActiveGroups;
    [Key(2)] public List<QuestDataInfo>? QuestIndeces;

    public static QuestsStateComponentResolver In(QuestsStateComponent data) =>
        new() { ActiveStages = [.. data.ActiveStages], ActiveGroups = [.. data.ActiveGroups], QuestIndeces = data.QuestIndeces };

    public readonly void Out(ref QuestsStateComponent data) =>
        (data.ActiveStages, data.ActiveGroups, data.QuestIndeces) = ([.. ActiveStages ?? []], [.. ActiveGroups ?? []], QuestIndeces ?? []);
}

[MessagePackObject]
public struct RadiusComponentResolver : IComponentResolver<RadiusComponentResolver, RadiusComponent>, IData
{
    [Key(0)] public float Radius;

    public static RadiusComponentResolver In(RadiusComponent data) => new() { Radius = data.Radius };

    public readonly void Out(ref RadiusComponent data) => data.Radius = Radius;
}

[MessagePackObject]
public struct SavePositionComponentResolver : IComponentResolver<SavePositionComponentResolver, SavePositionComponent>, IData
{
    [Key(0)] public Vector3Serialize Position;
    [Key(1)] public Vector3Serialize Rotation;

    public static SavePositionComponentResolver In(SavePositionComponent data) => new() { Position = data.Position, Rotation = data.Rotation };

    public readonly void Out(ref SavePositionComponent data) => (data.Position, data.Rotation) = (Position, Rotation);
}

[MessagePackObject]
public struct SoundVolumeComponentResolver : IComponentResolver<SoundVolumeComponentResolver, SoundVolumeComponent>, IData
{
    [Key(0)] public bool IsSoundOn;

    public static SoundVolumeComponentResolver In(SoundVolumeComponent data) => new() { IsSoundOn = data.IsSoundOn };

    public readonly void Out(ref SoundVolumeComponent data) => data.IsSoundOn = IsSoundOn;
}

[MessagePackObject]
public struct TestSerializationComponentResolver : IComponentResolver<TestSerializationComponentResolver, TestSerializationComponent>, IData
{
    [Key(0)] public int privateField;
    [Key(1)] public int[]? Array;
    [Key(2)] public List<int>? Collection;
    [Key(3)] public CheckResolver privatePartialCheck;
    [Key(4)] public int partialCheck;
    [Key(5)] public CheckResolver publicResolverCheck;

    public static TestSerializationComponentResolver In(TestSerializationComponent data)
    {
        var record = new TestSerializationComponentResolver
        {
            Array = data.Array,
            Collection = data.Collection,
            partialCheck = data.partialCheck,
            publicResolverCheck = CheckResolver.In(data.publicResolverCheck),
        };
        data.Save(ref record);
        return record;
    }

    public readonly void Out(ref TestSerializationComponent data)
    {
        data.Load(this);
        (data.Array, data.Collection, data.partialCheck) = (Array ?? [], Collection ?? [], partialCheck);
        publicResolverCheck.Out(ref data.publicResolverCheck);
    }
}

[MessagePackObject]
public struct TransformComponentResolver : IComponentResolver<TransformComponentResolver, TransformComponent>, IData
{
    [Key(0)] public Vector3Serialize PositionSave;
    [Key(1)] public Vector3Serialize RotationSave;

    public static TransformComponentResolver In(TransformComponent data) =>
        new() { PositionSave = data.PositionSave, RotationSave = data.RotationSave };

    public readonly void Out(ref TransformComponent data) => (data.PositionSave, data.RotationSave) = (PositionSave, RotationSave);
}

[MessagePackObject]
public struct ViewReferenceComponentResolver : IComponentResolver<ViewReferenceComponentResolver, ViewReferenceComponent>, IData
{
    [Key(0)] public string? AssetReferenceGuid;

    public static ViewReferenceComponentResolver In(ViewReferenceComponent data) => new() { AssetReferenceGuid = data.AssetReferenceGuid };

    public readonly void Out(ref ViewReferenceComponent data) => data.AssetReferenceGuid = AssetReferenceGuid ?? "";
}
