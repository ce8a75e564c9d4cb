using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

/// <summary>Converts objects of one type to the form in which they are saved (bytes or text), and back.</summary>
public abstract class ResolverProvider<Form> where Form : class
{
    /// <summary>The hash of the type's name.</summary>
    public abstract int TypeCode { get; }

    public abstract Type Type { get; }

    /// <summary>
    /// Copies the object's data now. The returned function converts it to the saved form later, on any thread. Null for an object of
    /// another type.
    /// </summary>
    public abstract Func<Form>? Record<T>(T data);

    /// <summary>Writes a new object's record and reads it again. The first time takes the runtime much longer than any later one.</summary>
    public abstract void Rehearse();

    /// <summary>Creates an object from the saved form; null when it is not a T.</summary>
    public abstract T? Deserialize<T>(Form data);

    /// <summary>Sets the saved data on an existing object. The object stays unchanged when the data cannot be read.</summary>
    public abstract void DeserializeTo<T>(T obj, Form data);
}

public abstract class ResolverProvider<Form, TypeToResolve, Resolver> : ResolverProvider<Form>
    where Form : class
    where TypeToResolve : class
    where Resolver : struct, IResolver<Resolver, TypeToResolve>
{
    public override int TypeCode { get; } = IndexGenerator.GetIndexForType(typeof(TypeToResolve));

    public override Type Type => typeof(TypeToResolve);

    public override Func<Form>? Record<T>(T data)
    {
        if (data is not TypeToResolve typed)
        {
            ZeltDebug.LogError($"wrong serialization {Type.Name} to {typeof(T).Name}");
            return null;
        }

        if (typed is IBeforeSerializationComponent component)
            Hook.Call(component, static component => component.BeforeSync());
        var record = Resolver.In(typed);
        return () => Write(record);
    }

    public override void Rehearse() => Read(Write(Resolver.In(Activator.CreateInstance<TypeToResolve>())));

    public override T? Deserialize<T>(Form data) where T : default
    {
        var record = Read(data);
        // Not new(), which does not allow types with members marked "required".
        var made = Activator.CreateInstance<TypeToResolve>();
        Restore(made, record);
        if (made is T typed)
            return typed;

        LogWrongType<T>();
        return default;
    }

    public override void DeserializeTo<T>(T obj, Form data)
    {
        if (obj is null)
        {
            ZeltDebug.LogError("object is null");
            return;
        }

        var record = Read(data);
        if (obj is TypeToResolve typed)
            Restore(typed, record);
        else
            LogWrongType<T>();
    }

    protected abstract Form Write(Resolver record);

    protected abstract Resolver Read(Form data);

    private static void Restore(TypeToResolve made, Resolver record)
    {
        record.Out(ref made);
        (made as IAfterSerializationComponent)?.AfterSync();
    }

    private void LogWrongType<T>() => ZeltDebug.LogError($"we cant cast {Type.Name} to {typeof(T).Name}");
}

/// <summary>The providers for all types that are saved in the same form.</summary>
internal sealed class ResolverProviders<Form>(params ResolverProvider<Form>[] all) where Form : class
{
    public readonly Dictionary<Type, ResolverProvider<Form>> ByType = all.ToDictionary(provider => provider.Type);
    public readonly Dictionary<int, ResolverProvider<Form>> ByCode = all.ToDictionary(provider => provider.TypeCode);
}
