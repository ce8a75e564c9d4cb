namespace SceneEngine;

/// <summary>The shape of a scene object that others touch. A trigger lets them through and only reports.</summary>
public abstract class Collider2D : Script
{
    public bool IsTrigger { get; set; }
}

/// <summary>A script on a collider's own object that wants to know who touches it.</summary>
public interface IContactListener
{
    void ContactBegan(Collision2D contact);
    void ContactEnded(Collision2D contact);
}
