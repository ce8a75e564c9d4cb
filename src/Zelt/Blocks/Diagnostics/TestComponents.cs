using MessagePack;
using Strategies;
using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

// With these components, tests check in which order the framework calls them and what it saves. The game does not use them.

[Documentation("Test", "For tests of counters and of ordinary components")]
public sealed class TestComponent : ModifiableFloatCounterComponent
{
    [NonSerialized] public Strategy? Strategy;
    [NonSerialized] public int InitCount;

    public override int Id => 10;

    public override float SetupValue => 11;

    public override void Init()
    {
        base.Init();
        InitCount++;
    }

    public override void AfterInit() => InitCount++;
}

[Documentation("Test", "GameLogic", "For tests of components that exist once in a world")]
public sealed class TestWorldSingleComponent : ModifiableFloatCounterComponent, IWorldSingleComponent, IAfterEntityInit
{
    [NonSerialized] public Strategy? Strategy;
    [NonSerialized] public int InitCount;

    public override int Id => 10;

    public override float SetupValue => 11;

    public override void AfterInit() => InitCount++;

    public void AfterEntityInit() => InitCount++;
}

[Documentation("Test", "For tests of the order in which entities are initialised")]
public sealed class TestInitComponent : BaseComponent
{
    public bool InitValue { get; private set; }

    public override void Init() => InitValue = true;
}

public sealed class TestReactComponent : BaseComponent, ICounter
{
    public int Id { get; set; }
}

/// <summary>For tests that need one more component.</summary>
[Documentation("Test")]
public sealed class CheckTwoComponent : BaseComponent
{
    public float CheckValue = 2;
}

[Documentation("Test", "Serialization", "For tests of saving: one member of each kind")]
[PartialSerializeField(3, nameof(privatePartialCheck), nameof(CheckResolver))]
[PartialSerializeField(4, nameof(partialCheck))]
public sealed class TestSerializationComponent : BaseComponent, IBeforeSerializationComponent, IAfterSerializationComponent,
    ISaveToResolver<TestSerializationComponentResolver>, ILoadFromResolver<TestSerializationComponentResolver>
{
    [Field(1)] public int[] Array = [];
    [Field(2)] public List<int> Collection = [];
    public int partialCheck;
    [Field(5, typeof(CheckResolver))] public int publicResolverCheck;

    [Field(0)] private int privateField;
    private int privatePartialCheck;

    private (int, int, int[], List<int>, int, int) All =>
        (privateField, privatePartialCheck, Array, Collection, partialCheck, publicResolverCheck);

    public void Save(ref TestSerializationComponentResolver resolver) =>
        (resolver.privateField, resolver.privatePartialCheck) = (privateField, CheckResolver.In(privatePartialCheck));

    public void Load(in TestSerializationComponentResolver resolver)
    {
        privateField = resolver.privateField;
        resolver.privatePartialCheck.Out(ref privatePartialCheck);
    }

    public void BeforeSync()
    {
    }

    public void AfterSync()
    {
    }

    /// <summary>Compares the lists by reference.</summary>
    public override bool Equals(object? obj) => obj is TestSerializationComponent other && All == other.All;

    public override int GetHashCode() => All.GetHashCode();
}

/// <summary>A number that is saved with a resolver of its own.</summary>
[MessagePackObject]
public struct CheckResolver : IResolver<CheckResolver, int>
{
    [Key(0)] public int Data;

    public static CheckResolver In(int data) => new() { Data = data };

    public readonly void Out(ref int data) => data = Data;
}
