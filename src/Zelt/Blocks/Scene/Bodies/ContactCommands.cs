using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

// Sent to an entity when its body touches another one. The collider is that of the other body.

[Documentation("Zelt", "The entity has come upon something of the flat world that lets it through")]
public struct Trigger2dEnterCommand : ICommand
{
    public Collider2D Collider;
}

[Documentation("Zelt", "The entity has left something of the flat world that lets it through")]
public struct Trigger2dExitCommand : ICommand
{
    public Collider2D Collider;
}

[Documentation("Zelt", "The entity has come upon something that lets it through")]
public struct TriggerEnterCommand : ICommand
{
    public Collider Collider;
}

[Documentation("Zelt", "The entity has left something that lets it through")]
public struct TriggerExitCommand : ICommand
{
    public Collider Collider;
}

[Documentation("Zelt", "The entity has run into something solid of the flat world")]
public struct Collision2dCommand : ICommand
{
    public Collision2D Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

[Documentation("Zelt", "The entity no longer touches something solid of the flat world")]
public struct Collision2dExitCommand : ICommand
{
    public Collision2D Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

[Documentation("Zelt", "The entity has run into something solid")]
public struct CollisionCommand : ICommand
{
    public Collision Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

[Documentation("Zelt", "The entity no longer touches something solid")]
public struct CollisionExitCommand : ICommand
{
    public Collision Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}
