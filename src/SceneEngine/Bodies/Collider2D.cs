using System.Numerics;

namespace SceneEngine;

/// <summary>
/// The shape with which a scene object touches others. It belongs to the nearest <see cref="SceneEngine.Body"/> on its object
/// or above and moves with it; without one, only scripts move it. The object's physics layer decides which colliders it touches.
/// </summary>
public abstract class Collider2D : AnyCollider
{
    private int seenPlace;

    /// <summary>The box around the shape in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            var outline = Outline;
            return Bounds.Between(new Vector3(outline.Min, 0), new Vector3(outline.Max, 0));
        }
    }

    [field: Lasting]
    internal Outline Outline
    {
        get
        {
            ref readonly var toWorld = ref Host.ToWorld;
            if (seenPlace != Host.PlaceNumber)
            {
                seenPlace = Host.PlaceNumber;
                Place(field, toWorld);
            }

            return field;
        }
    } = new();

    /// <summary>The same as <see cref="AnyCollider.Body"/>, but only looked up again when the tree of objects changes.</summary>
    internal Body? Carrier { get; set; }

    protected internal override void OnEnable() => Id = Engine.Bodies.Add(this);

    internal override void Tell(Script script, AnyCollider other, bool hasBegun) =>
        Tell(script, new Collision2D(this, (Collider2D)other), hasBegun);

    protected void ShapeChanged() => seenPlace = 0;

    /// <summary>Works out the shape's outline in the world.</summary>
    private protected abstract void Place(Outline outline, in Matrix4x4 toWorld);
}
