using System.Numerics;

namespace SceneEngine;

public sealed class BoxCollider2D : Collider2D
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

    /// <summary>From the object to the middle of the box.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            ShapeChanged();
        }
    }

    private protected override void Place(Outline outline, in Matrix4x4 toWorld) => outline.PlaceBox(Offset, Size, toWorld);
}
