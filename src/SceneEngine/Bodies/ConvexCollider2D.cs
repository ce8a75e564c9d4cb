using System.Numerics;

namespace SceneEngine;

public sealed class ConvexCollider2D : Collider2D
{
    /// <summary>The corners of a convex shape in order, clockwise or counter-clockwise.</summary>
    public Vector2[] Points
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = [];

    private protected override void Place(Outline outline, in Matrix4x4 toWorld) => outline.Place(Points, 0, toWorld);
}
