namespace SceneEngine;

/// <summary>
/// A script on a collider's own object that wants to know about its contacts. After each physics step it is told once of every contact that
/// began or ended. A contact also ends when one of the colliders is switched off, destroyed or moved to a layer
/// that does not touch the other's; the listener itself may do that.
/// </summary>
/// <typeparam name="TContact"><see cref="Collision2D"/>, or <see cref="Collision"/> for contacts in space.</typeparam>
public interface IContactListener<TContact>
{
    void ContactBegan(TContact contact);
    void ContactEnded(TContact contact);
}
