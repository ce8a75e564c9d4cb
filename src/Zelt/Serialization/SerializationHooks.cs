namespace ZeltFramework.Core;

/// <summary>Brings the fields that a component saves up to date, right before they are copied out.</summary>
public interface IBeforeSerializationComponent
{
    void BeforeSync();
}

/// <summary>Goes on from the fields that a component saves, right after they were written.</summary>
public interface IAfterSerializationComponent
{
    void AfterSync();
}

/// <summary>Copies into the component's record what nobody else can reach.</summary>
public interface ISaveToResolver<T>
{
    void Save(ref T resolver);
}

/// <summary>Takes it back from there, before the other members are written.</summary>
public interface ILoadFromResolver<T>
{
    void Load(in T resolver);
}

/// <summary>The same as <see cref="ISaveToResolver{T}"/> for a record that is written as text.</summary>
public interface ISaveJSONToResolver<T>
{
    void SaveToJSONResolver(ref T resolver);
}

/// <inheritdoc cref="ISaveJSONToResolver{T}"/>
public interface ILoadFromJSONResolver<T>
{
    void LoadFromJSONResolver(in T resolver);
}
