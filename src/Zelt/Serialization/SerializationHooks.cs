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
