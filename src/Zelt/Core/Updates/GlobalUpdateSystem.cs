using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <remarks>
/// The game controller calls, in every frame and world by world: <see cref="Update"/> (priority, default, queued actions and jobs),
/// <see cref="UpdateDelta"/>, then <see cref="LateUpdate"/> (priority late, late), <see cref="PreFinishUpdate"/> and
/// <see cref="FinishUpdate"/>. An entry that fails is logged and holds up nobody.
/// </remarks>
[Documentation("Zelt", "The update loop of one world")]
public sealed class GlobalUpdateSystem : IDisposable
{
    private readonly UpdateModuleFixed fixedModule = new();
    private readonly UpdateModuleLate lateModule = new();
    private readonly UpdateModuleDefault defaultModule = new();
    private readonly UpdateModuleDeltaTime deltaUpdateModule = new();
    private readonly UpdateModuleGlobalStart startModule = new();
    private readonly PriorityUpdateModule priorityUpdateModule = new();
    private readonly PriorityLateUpdateModule priorityLateUpdateModule = new();
    private readonly ExecuteInUpdate executeInUpdate = new();
    private UpdateModuleCustom? updateModuleCustom;

    /// <summary>Runs after the late step, before <see cref="FinishUpdate"/>. The controller invokes both.</summary>
    public Action? PreFinishUpdate { get; set; }

    /// <summary>Closes the frame: the world handles its changed entities and filters here.</summary>
    public Action? FinishUpdate { get; set; }

    /// <summary>The game is paused. Set before the frame's first step.</summary>
    public bool IsTimeStanding
    {
        set => priorityUpdateModule.IsTimeStanding = defaultModule.IsTimeStanding = deltaUpdateModule.IsTimeStanding =
            priorityLateUpdateModule.IsTimeStanding = lateModule.IsTimeStanding = value;
    }

    public bool IsGlobalStarted => startModule.IsStarted;

    public bool IsLateStarted => startModule.IsLateStarted;

    /// <summary>Enters the object into the module of every update interface that it implements, or takes it out of them.</summary>
    public void Register<T>(T registerUpdate, bool add) where T : IRegisterUpdatable
    {
        if (registerUpdate is IPriorityUpdatable priorityUpdatable)
            priorityUpdateModule.Register(priorityUpdatable, add);
        if (registerUpdate is IPriorityLateUpdatable priorityLateUpdatable)
            priorityLateUpdateModule.Register(priorityLateUpdatable, add);
        if (registerUpdate is IGlobalStart globalStart)
            startModule.Register(globalStart, add);
        if (registerUpdate is ILateStart lateStart)
            startModule.Register(lateStart, add);
        if (registerUpdate is IUpdatable updatable)
            defaultModule.Register(updatable, add);
        if (registerUpdate is IUpdatableDelta updatableDelta)
            deltaUpdateModule.Register(updatableDelta, add);
        if (registerUpdate is IFixedUpdatable fixedUpdatable)
            fixedModule.Register(fixedUpdatable, add);
        if (registerUpdate is ILateUpdatable lateUpdatable)
            lateModule.Register(lateUpdatable, add);

        EngineFuncs(registerUpdate, add);
    }

    public void Update()
    {
        priorityUpdateModule.UpdateLocal();
        defaultModule.UpdateLocal();
        executeInUpdate.UpdateLocal();
    }

    public void UpdateDelta(float deltaTime) => deltaUpdateModule.UpdateLocalDelta(deltaTime);

    public void LateUpdate()
    {
        priorityLateUpdateModule.UpdateLocal();
        lateModule.UpdateLateLocal();
    }

    public void FixedUpdate() => fixedModule.FixedUpdateLocal();

    public void Start() => startModule.GlobalStart();

    public void LateStart() => startModule.LateStart();

    /// <summary>Has the action run on the main thread in the next update step. Any thread may ask and await it.</summary>
    public Task ExecuteInUpdate(Action? action) => executeInUpdate.ExecuteAction(action);

    /// <summary>Steps the job once per frame from the next jobs step on, until it is complete.</summary>
    public ZeltJobRun<T> RunJob<T>(T job) where T : struct, IZeltJob => executeInUpdate.ExecuteJob(job);

    /// <summary>Gives the interval loops their engine. Comes before the first <see cref="ICustomUpdatable"/>.</summary>
    public void InitCustomUpdate(IEngineHost host) => updateModuleCustom = new UpdateModuleCustom(host);

    public void EngineFuncs(IRegisterUpdatable registerUpdatable, bool add)
    {
        if (registerUpdatable is not ICustomUpdatable customUpdatable)
            return;

        if (updateModuleCustom is not null)
        {
            updateModuleCustom.Register(customUpdatable, add);
        }
        else if (add)
        {
            var name = registerUpdatable.GetType().Name;
            throw new InvalidOperationException($"{name} needs an interval loop before {nameof(InitCustomUpdate)} was called");
        }
    }

    public void Dispose()
    {
        fixedModule.Dispose();
        lateModule.Dispose();
        defaultModule.Dispose();
        deltaUpdateModule.Dispose();
        startModule.Dispose();
        priorityUpdateModule.Dispose();
        priorityLateUpdateModule.Dispose();
    }
}
