using ZeltFramework.Core;

namespace Components;

[Documentation("Character", "How tall the entity is; no code reads it")]
public sealed class HeightComponent : BaseComponent
{
    public float Height = 2;
}

public sealed class RadiusComponent : BaseComponent
{
    [Field(0)] public float Radius = 3;

    public int Version { get; set; }

    public bool IsDirty { get; set; }
}
