namespace ZeltFramework.Core;

/// <summary>Turns the objects of one type into the text of their record and back.</summary>
public abstract class JSONSerializationProvider
{
    /// <summary>The hash of the type's name.</summary>
    public abstract int TypeCode { get; }

    public abstract Type Type { get; }

    public abstract string? SerializeToJSON<T>(T data);

    /// <summary>Copies into the record what the object is now. The text is made when it is asked for, on any thread.</summary>
    public abstract Func<string>? Record<T>(T data);

    /// <summary>A new object.</summary>
    public abstract T? JSONDeserialize<T>(string data);

    /// <summary>Changes the object, unless the text can't be read.</summary>
    public abstract void DeserializeJSONTo<T>(T obj, string data);
}
