using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

/// <summary>A record that can be written back.</summary>
public interface IResolver<Data>
{
    void Out(ref Data data);
}

/// <summary>A record of what is saved of a value.</summary>
public interface IResolver<Resolver, Data> : IResolver<Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static abstract Resolver In(Data data);
}

/// <summary>A record that finds by itself where it belongs.</summary>
public interface IResolver
{
    /// <summary>Changes the entity's component. Does nothing when it has none.</summary>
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

/// <summary>Only that there is one is saved.</summary>
public interface IEmptyResolver<Resolver, Data> : IResolver<Resolver, Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static Resolver IResolver<Resolver, Data>.In(Data data) => default;

    void IResolver<Data>.Out(ref Data data)
    {
    }
}
