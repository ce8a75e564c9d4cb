namespace ZeltFramework.Core;

public sealed class JSONResolverProvider<TypeToResolve, Resolver> : JSONSerializationProvider
    where TypeToResolve : class, new()
    where Resolver : struct, IJSONResolver<TypeToResolve, Resolver>
{
    public override int TypeCode { get; } = IndexGenerator.GetIndexForType(typeof(TypeToResolve));

    public override Type Type => typeof(TypeToResolve);

    public override string? SerializeToJSON<T>(T data) => Record(data)?.Invoke();

    public override Func<string>? Record<T>(T data)
    {
        if (data is not TypeToResolve typed)
        {
            ZeltDebug.LogError($"wrong serialization {Type.Name} to {typeof(T).Name}");
            return null;
        }

        if (typed is IBeforeSerializationComponent component)
            Hook.Call(component, static component => component.BeforeSync());
        var record = Resolver.In(typed);
        return () => JSONText.Write(record);
    }

    public override T? JSONDeserialize<T>(string data) where T : default
    {
        var record = JSONText.Read<Resolver>(data);
        var made = new TypeToResolve();
        record.Out(made);
        if (made is T typed)
            return typed;

        LogWrongType<T>();
        return default;
    }

    public override void DeserializeJSONTo<T>(T obj, string data)
    {
        if (obj is null)
        {
            ZeltDebug.LogError("object is null");
            return;
        }

        var record = JSONText.Read<Resolver>(data);
        if (obj is TypeToResolve typed)
            record.Out(typed);
        else
            LogWrongType<T>();
    }

    private void LogWrongType<T>() => ZeltDebug.LogError($"we cant cast {Type.Name} to {typeof(T).Name}");
}
