namespace SceneEngine;

/// <summary>A contact of two colliders, seen from one of them.</summary>
public readonly record struct Collision2D(Collider2D Own, Collider2D Other)
{
    /// <summary>True when one of the two is a trigger, so that neither stops the other.</summary>
    public bool IsTrigger => Own.IsTrigger || Other.IsTrigger;
}
