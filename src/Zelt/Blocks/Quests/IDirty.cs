namespace Components;

/// <summary>Something that its users can mark as changed.</summary>
public interface IDirty
{
    bool IsDirty { get; set; }
}
