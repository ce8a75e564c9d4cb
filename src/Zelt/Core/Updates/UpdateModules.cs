namespace ZeltFramework.Core;

public sealed class UpdateModuleDefault : BaseUpdatableModule<IUpdatable>, IUpdatable
{
    public void UpdateLocal()
    {
        Walk(default(Call));

        // Objects that were added during the loop are in the list before the jobs run.
        ProcessAddRemove();
    }

    private struct Call : IUpdateCall<IUpdatable>
    {
        public readonly void Update(IUpdatable updatable) => updatable.UpdateLocal();
    }
}

public sealed class UpdateModuleLate : BaseUpdatableModule<ILateUpdatable>, ILateUpdatable
{
    public void UpdateLateLocal() => Walk(default(Call));

    private struct Call : IUpdateCall<ILateUpdatable>
    {
        public readonly void Update(ILateUpdatable updatable) => updatable.UpdateLateLocal();
    }
}

public sealed class UpdateModuleFixed : BaseUpdatableModule<IFixedUpdatable>
{
    public void FixedUpdateLocal() => Walk(default(Call));

    private struct Call : IUpdateCall<IFixedUpdatable>
    {
        public readonly void Update(IFixedUpdatable updatable) => updatable.FixedUpdateLocal();
    }
}

public sealed class UpdateModuleDeltaTime : BaseUpdatableModule<IUpdatableDelta>, IUpdatableDelta
{
    public void UpdateLocalDelta(float deltaTime) => Walk(new Call(deltaTime));

    private readonly struct Call(float deltaTime) : IUpdateCall<IUpdatableDelta>
    {
        public void Update(IUpdatableDelta updatable) => updatable.UpdateLocalDelta(deltaTime);
    }
}

/// <summary>
/// Calls objects with a lower priority first; those with owners still come before those without.
/// Priorities are only read when objects are added or removed, so a changed one takes effect then.
/// </summary>
public abstract class BasePriorityModule<T> : BaseUpdatableModule<T> where T : class, IRegisterUpdatable, IHavePriority
{
    protected override void AfterAddOrRemove()
    {
        updatables.Sort(static (left, right) => left.Priority.CompareTo(right.Priority));
        updateOnEntities.Sort(static (left, right) => left.Updatable.Priority.CompareTo(right.Updatable.Priority));
    }
}

public sealed class PriorityUpdateModule : BasePriorityModule<IPriorityUpdatable>, IUpdatable
{
    public void UpdateLocal() => Walk(default(Call));

    private struct Call : IUpdateCall<IPriorityUpdatable>
    {
        public readonly void Update(IPriorityUpdatable updatable) => updatable.PriorityUpdateLocal();
    }
}

public sealed class PriorityLateUpdateModule : BasePriorityModule<IPriorityLateUpdatable>, IUpdatable
{
    public void UpdateLocal() => Walk(default(Call));

    private struct Call : IUpdateCall<IPriorityLateUpdatable>
    {
        public readonly void Update(IPriorityLateUpdatable updatable) => updatable.PriorityLateUpdateLocal();
    }
}
