using System.Numerics;

namespace SceneEngine;

/// <summary>A shape that fills a rectangle, wholly or but for its corners.</summary>
public abstract class SizedCollider2D : Collider2D
{
    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    } = Vector2.One;

    /// <summary>From the object to the middle of the shape.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    }
}
