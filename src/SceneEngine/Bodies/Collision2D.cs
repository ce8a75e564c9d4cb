namespace SceneEngine;

/// <summary>Two colliders that touch, as one of them sees it.</summary>
public readonly record struct Collision2D(Collider2D Own, Collider2D Other)
{
    /// <summary>Nobody is held up: one of the two is a trigger.</summary>
    public bool IsTrigger => Own.IsTrigger || Other.IsTrigger;
}
