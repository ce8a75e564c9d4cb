using ZeltFramework.Core;

namespace Commands;

/// <summary>Calls back once after so many seconds; 0 means this frame's delta step, if that is still to come.</summary>
public struct WaitAndCallbackCommand(float timer, Action? callBack) : IGlobalCommand, IEquatable<WaitAndCallbackCommand>
{
    public float Timer = timer;
    public Action? CallBack = callBack;
    public Guid Commandguid = Guid.NewGuid();

    public readonly bool Equals(WaitAndCallbackCommand other) => Commandguid == other.Commandguid;

    public override readonly bool Equals(object? obj) => obj is WaitAndCallbackCommand other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(Commandguid);
}

/// <summary>Calls back once with the waiting entity. The time runs only while <see cref="IsOnRun"/> is set.</summary>
public struct WaitAndEntityCallbackCommand : IGlobalCommand, IEquatable<WaitAndEntityCallbackCommand>
{
    public float Timer;
    public Action<Entity>? CallBack;
    public bool IsOnRun;
    public Entity CallBackWaiter;

    public readonly bool Equals(WaitAndEntityCallbackCommand other) =>
        CallBack == other.CallBack && EqualityComparer<Entity>.Default.Equals(CallBackWaiter, other.CallBackWaiter);

    public override readonly bool Equals(object? obj) => obj is WaitAndEntityCallbackCommand other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(CallBack, CallBackWaiter);
}
