using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

// What a body touches, told to its entity. The collider is the other body's.

public struct Trigger2dEnterCommand : ICommand
{
    public Collider2D Collider;
}

public struct Trigger2dExitCommand : ICommand
{
    public Collider2D Collider;
}

public struct TriggerEnterCommand : ICommand
{
    public Collider Collider;
}

public struct TriggerExitCommand : ICommand
{
    public Collider Collider;
}

public struct Collision2dCommand : ICommand
{
    public Collision2D Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

public struct Collision2dExitCommand : ICommand
{
    public Collision2D Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

public struct CollisionCommand : ICommand
{
    public Collision Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}

public struct CollisionExitCommand : ICommand
{
    public Collision Collision;
    public Entity? Owner { get; set; }
    public Entity? Target { get; set; }
}
