namespace Components;

/// <summary>An effect that belongs to a view and starts with one of its animation events.</summary>
public interface IPlayFX
{
    int Id { get; }

    void Play(bool enable);
}

public interface IHaveVisualStyle
{
    void SetVisualStyle(int visualStyleId);
}
