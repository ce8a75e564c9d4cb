using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

/// <summary>A record of what is saved of a value.</summary>
public interface IResolver<Resolver, Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static abstract Resolver In(Data data);

    void Out(ref Data data);
}

/// <summary>Only that there is one is saved.</summary>
public interface IEmptyResolver<Resolver, Data> : IResolver<Resolver, Data> where Resolver : struct, IResolver<Resolver, Data>
{
    static Resolver IResolver<Resolver, Data>.In(Data data) => default;

    void IResolver<Resolver, Data>.Out(ref Data data)
    {
    }
}
