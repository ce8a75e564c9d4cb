using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

/// <summary>The saved form of a value, which can be copied back to the value.</summary>
public interface IResolver<Data>
{
    void Out(ref Data data);
}

/// <summary>The saved form of a value, which can also be created from the value.</summary>
public interface IResolver<Resolver, Data> : IResolver<Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static abstract Resolver In(Data data);
}

/// <summary>The saved form of a component, which finds the component on an entity by itself.</summary>
public interface IResolver
{
    /// <summary>Sets the data on the entity's component. Does nothing when the entity has no such component.</summary>
    void Out(Entity entity);
}

public interface IComponentResolver<Resolver, Component> : IResolver<Resolver, Component>, IResolver
    where Resolver : struct, IResolver<Resolver, Component>
    where Component : class, IComponent
{
    void IResolver.Out(Entity entity)
    {
        if (entity.TryGetComponent(out Component? component))
            ComponentRecord<Component, Resolver>.Restore((Resolver)this, component);
    }
}

/// <summary>For types without saved members: only the fact that there is one is saved.</summary>
public interface IEmptyResolver<Resolver, Data> : IResolver<Resolver, Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static Resolver IResolver<Resolver, Data>.In(Data data) => default;

    void IResolver<Data>.Out(ref Data data)
    {
    }
}
