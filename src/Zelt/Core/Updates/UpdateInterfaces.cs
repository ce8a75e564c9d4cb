namespace ZeltFramework.Core;

/// <summary>Marks everything that a world's <see cref="GlobalUpdateSystem"/> can call.</summary>
public interface IRegisterUpdatable;

/// <summary>Marks a system that gets no updates while the game is paused. Other systems still do, but no time passes for them.</summary>
public interface IStopsWithTime;

/// <summary>Called in the update step, after the objects with a priority.</summary>
public interface IUpdatable : IRegisterUpdatable
{
    void UpdateLocal();
}

/// <summary>Called after the update step, with the length of the frame in seconds.</summary>
public interface IUpdatableDelta : IRegisterUpdatable
{
    void UpdateLocalDelta(float deltaTime);
}

/// <summary>Called in the late step, after the objects with a priority.</summary>
public interface ILateUpdatable : IRegisterUpdatable
{
    void UpdateLateLocal();
}

public interface IFixedUpdatable : IRegisterUpdatable
{
    void FixedUpdateLocal();
}

/// <summary>Orders the objects of one step: the lowest priority comes first.</summary>
public interface IHavePriority
{
    int Priority { get; }
}

/// <summary>Called first in the update step.</summary>
public interface IPriorityUpdatable : IRegisterUpdatable, IHavePriority
{
    void PriorityUpdateLocal();
}

/// <summary>Called first in the late step.</summary>
public interface IPriorityLateUpdatable : IRegisterUpdatable, IHavePriority
{
    void PriorityLateUpdateLocal();
}

/// <summary>Called once, when the game's core entities have started. A system that comes later is called at its own start.</summary>
public interface IGlobalStart : IRegisterUpdatable
{
    void GlobalStart();
}

/// <summary>Called once, when all scripts of the scene have started. A system that comes later is called at its own start.</summary>
public interface ILateStart : IRegisterUpdatable
{
    void LateStart();
}

/// <summary>
/// Called on a worker thread at an interval in milliseconds, once it is added to an <see cref="UpdateModuleAsync"/>. No world has one.
/// </summary>
public interface IAsyncUpdatable : IRegisterUpdatable, IHaveOwner
{
    int IntervalInMilliseconds { get; }

    void UpdateAsyncLocal();
}

public interface IRegisterUpdate<T> where T : IRegisterUpdatable
{
    void Register(T updatable, bool add);
}
