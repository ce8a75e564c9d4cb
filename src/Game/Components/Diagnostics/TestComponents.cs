using Strategies;
using ZeltFramework.Core;

namespace Components;

// They show in which order the framework does things, and what it saves. The game itself has no use for them.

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

public sealed class TestWorldSingleComponent : ModifiableFloatCounterComponent, IWorldSingleComponent, IAfterEntityInit
{
    [NonSerialized] public Strategy? Strategy;
    [NonSerialized] public int InitCount;

    public override int Id => 10;

    public override float SetupValue => 11;

    public override void AfterInit() => InitCount++;

    public void AfterEntityInit() => InitCount++;
}

public sealed class TestInitComponent : BaseComponent
{
    public bool InitValue { get; private set; }

    public override void Init() => InitValue = true;
}

public sealed class TestReactComponent : BaseComponent, ICounter
{
    public int Id { get; set; }
}

public sealed class CheckTwoComponent : BaseComponent
{
    public float CheckValue = 2;
}

public sealed class TestSerializationComponent : BaseComponent
{
    public int[] Array = [];
    public List<int> Collection = [];
    public int partialCheck;
    public int publicResolverCheck;
}
