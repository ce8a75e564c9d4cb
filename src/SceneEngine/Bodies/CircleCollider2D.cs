using System.Numerics;

namespace SceneEngine;

public sealed class CircleCollider2D : Collider2D
{
    public float Radius
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = 0.5f;

    /// <summary>From the object to the middle of the circle.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    }

    private protected override void Place(Outline outline, in Matrix4x4 toWorld) => outline.Place([Offset], Radius, toWorld);
}
