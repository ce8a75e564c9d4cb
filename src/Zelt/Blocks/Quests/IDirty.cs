namespace Components;

/// <summary>Something that can be marked as changed.</summary>
public interface IDirty
{
    bool IsDirty { get; set; }
}
