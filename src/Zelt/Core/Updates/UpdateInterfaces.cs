namespace ZeltFramework.Core;

/// <summary>Marks everything that a world's <see cref="GlobalUpdateSystem"/> can call.</summary>
public interface IRegisterUpdatable;

/// <summary>Besides an update interface: there are no updates while the game's time stands still.</summary>
public interface IStopsWithTime;

/// <summary>Called in the update step, after the priority entries.</summary>
public interface IUpdatable : IRegisterUpdatable
{
    void UpdateLocal();
}

/// <summary>Called after the update step with the frame's seconds.</summary>
public interface IUpdatableDelta : IRegisterUpdatable
{
    void UpdateLocalDelta(float deltaTime);
}

/// <summary>Called in the late step, after the priority late entries.</summary>
public interface ILateUpdatable : IRegisterUpdatable
{
    void UpdateLateLocal();
}

public interface IFixedUpdatable : IRegisterUpdatable
{
    void FixedUpdateLocal();
}

/// <summary>Has its place among the others of its step: the lowest priority comes first.</summary>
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

/// <summary>Called once when the world starts, or on registration if it has started.</summary>
public interface IGlobalStart : IRegisterUpdatable
{
    void GlobalStart();
}

/// <summary>Called once at the world's late start, or on registration if that has passed.</summary>
public interface ILateStart : IRegisterUpdatable
{
    void LateStart();
}

/// <summary>Called on a worker thread every so many milliseconds, by an <see cref="UpdateModuleAsync"/>.</summary>
public interface IAsyncUpdatable : IRegisterUpdatable, IHaveOwner
{
    int IntervalInMilliseconds { get; }

    void UpdateAsyncLocal();
}

public interface IRegisterUpdate<T> where T : IRegisterUpdatable
{
    void Register(T updatable, bool add);
}
