namespace SceneEngine;

/// <summary>
/// A script on a collider's own object that wants to know who touches it. After each physics step it hears once of every
/// contact that began and once of every one that ended: also when a collider was switched off, destroyed or moved to another
/// layer. It may do so itself, to either side.
/// </summary>
public interface IContactListener
{
    void ContactBegan(Collision2D contact);
    void ContactEnded(Collision2D contact);
}
