namespace Components;

/// <summary>Particles that belong to a view and are let loose by one of its animation events.</summary>
public interface IPlayFX
{
    int Id { get; }

    void Play(bool enable);
}

public interface IHaveVisualStyle
{
    void SetVisualStyle(int visualStyleId);
}
