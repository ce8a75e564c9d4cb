namespace ZeltFramework.Core;

/// <summary>
/// A world's store of one component type, as code sees it that knows the type by its index only. It also takes its components through
/// their lives: each hook is called once, and one that fails is logged and holds up nobody.
/// </summary>
public abstract class ComponentProvider : IDisposable
{
    private readonly bool isSingle;
    private readonly bool hasActor;

    private protected ComponentProvider(World world, Type type)
    {
        World = world;
        isSingle = type.IsAssignableTo(typeof(IWorldSingleComponent));
        hasActor = type.IsAssignableTo(typeof(Engine.IHaveActor));
    }

    public World World { get; private protected set; }

    public abstract int TypeIndexProvider { get; }

    public abstract void RemoveComponent(int entity);

    public abstract bool Has(int index);

    public abstract void Resize();

    public abstract void AddComponent(int entityIndex, IComponent component);

    /// <summary>The component of the entity, or null.</summary>
    public abstract IComponent? GetIComponent(int entityIndex);

    /// <summary>Writes the slot and nothing else: no hooks, no change of the entity's set. False for a component of another type.</summary>
    public abstract bool SetIComponent(int entityIndex, IComponent component);

    /// <summary>Runs the hooks of joining or leaving for the component that stands in the slot.</summary>
    public void RegisterComponent(int entityIndex, bool add)
    {
        if (GetIComponent(entityIndex) is not BaseComponent component)
            return;

        if (add)
            Join(component, World.Entities[entityIndex]);
        else
            Leave(component);
    }

    public abstract bool IsNeededType<U>();

    public abstract void Dispose();

    internal abstract void EmptySlot(int entityIndex);

    /// <summary>Takes the component off its entity as it is, without its Dispose.</summary>
    internal abstract void Detach(int entityIndex);

    /// <summary>The first step of a component's start.</summary>
    internal void Init(BaseComponent component)
    {
        if (component.HooksCalled > 0 || !component.IsAlive)
            return;

        component.HooksCalled = 1;
        if (hasActor)
            World.AdditionalProcessing(component, component.Owner, true);

        try
        {
            component.Init();
        }
        catch (Exception exception)
        {
            Hook.Report(component, exception);
        }

        // A component may take itself off again in its own hook.
        if (isSingle && component.HasStarted)
            World.AddSingleWorldComponent(component, true);
    }

    /// <summary>The second step, when every component and system of the entity has had its first.</summary>
    internal static void AfterInit(BaseComponent component)
    {
        if (component.HooksCalled != 1 || !component.IsAlive)
            return;

        component.HooksCalled = 2;
        try
        {
            component.AfterInit();
        }
        catch (Exception exception)
        {
            Hook.Report(component, exception);
        }
    }

    private protected void Join(BaseComponent component, Entity entity)
    {
        component.Provider = this;
        component.Owner = entity;
        component.IsAlive = true;
        component.HooksCalled = 0;
        if (hasActor)
            World.AdditionalProcessing(component, entity, true);

        // The entity's own start will do the rest.
        if (entity.Stage == EntityStage.Waiting)
            return;

        Init(component);
        if (component.Owner.IsInited)
            AfterInit(component);
    }

    private protected void Leave(BaseComponent component)
    {
        component.IsAlive = false;
        if (hasActor)
            World.AdditionalProcessing(component, component.Owner, false);
        if (isSingle)
            World.AddSingleWorldComponent(component, false);
    }
}
