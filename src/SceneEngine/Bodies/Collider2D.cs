using System.Numerics;

namespace SceneEngine;

/// <summary>
/// The shape of a scene object that others touch. It moves with the nearest <see cref="SceneEngine.Body"/> at or above its
/// object; without one it stands still by itself. The object's layer decides whom it meets.
/// </summary>
public abstract class Collider2D : Script
{
    private int seenPlace;

    /// <summary>A trigger lets others through and only reports them.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>What it covers in the world now.</summary>
    public Bounds Bounds
    {
        get
        {
            var outline = Outline;
            return Bounds.Between(new Vector3(outline.Min, 0), new Vector3(outline.Max, 0));
        }
    }

    /// <summary>The body that carries it; null for one that stands still.</summary>
    public Body? Body => Host.GetInParents<Body>();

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

    /// <summary>A new one each time that the collider is switched on: then it meets everybody anew.</summary>
    internal uint Id { get; private set; }

    /// <summary>As <see cref="Body"/>, found once for all steps until the tree of objects changes.</summary>
    internal Body? Carrier { get; set; }

    protected internal override void OnEnable() => Id = Engine.Bodies.Add(this);

    protected void ShapeChanged() => seenPlace = 0;

    /// <summary>Works out what the shape covers in the world.</summary>
    private protected abstract void Place(Outline outline, in Matrix4x4 toWorld);
}
