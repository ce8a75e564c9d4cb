namespace ZeltFramework.Core;

/// <summary>Called right before a component's saved fields are copied, to update them.</summary>
public interface IBeforeSerializationComponent
{
    void BeforeSync();
}

/// <summary>Called right after a component's saved fields were set, to continue from them.</summary>
public interface IAfterSerializationComponent
{
    void AfterSync();
}

/// <summary>Lets a component save data that only the component itself can access.</summary>
public interface ISaveToResolver<T>
{
    void Save(ref T resolver);
}

/// <summary>Lets a component load that data again, before its other members are set.</summary>
public interface ILoadFromResolver<T>
{
    void Load(in T resolver);
}

/// <summary>The same as <see cref="ISaveToResolver{T}"/> for components that are saved as text.</summary>
public interface ISaveJSONToResolver<T>
{
    void SaveToJSONResolver(ref T resolver);
}

/// <inheritdoc cref="ISaveJSONToResolver{T}"/>
public interface ILoadFromJSONResolver<T>
{
    void LoadFromJSONResolver(in T resolver);
}
