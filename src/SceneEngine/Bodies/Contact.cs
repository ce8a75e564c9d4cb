namespace SceneEngine;

/// <summary>Two colliders that touch, or that have parted but whose listeners have not been told yet.</summary>
internal sealed class Contact
{
    private uint firstId, secondId;
    private int firstLife, secondLife;

    public AnyCollider First { get; private set; } = null!;
    public AnyCollider Second { get; private set; } = null!;

    public bool IsTouching;
    public bool FirstKnows, SecondKnows;
    public bool IsWaiting;

    /// <summary>The last step in which the contact still lasted.</summary>
    public int Step;

    /// <summary>Index in the list of all contacts.</summary>
    public int Index;

    public ulong Key => (ulong)firstId << 32 | secondId;

    /// <summary>False once one of the two was switched off, destroyed or moved to a layer that does not touch the other's.</summary>
    public bool CanLast(Settings settings) =>
        First.IsRunning && Second.IsRunning && First.Id == firstId && Second.Id == secondId
        && !First.Host.IsLeaving && !Second.Host.IsLeaving && settings.Meet(First.Host.Layer, Second.Host.Layer);

    public void Between(AnyCollider first, AnyCollider second)
    {
        (First, Second) = (first, second);
        (firstId, secondId) = (first.Id, second.Id);
        (firstLife, secondLife) = (first.Host.Life, second.Host.Life);
        Step = 0;
    }

    /// <summary>False when the collider's object went back to its pool since the contact began: it must not be told of the end.</summary>
    public bool Concerns(AnyCollider own) => own.Host.Life == (own == First ? firstLife : secondLife);

    public void Forget() => First = Second = null!;

    public static ulong KeyOf(AnyCollider first, AnyCollider second) => (ulong)first.Id << 32 | second.Id;
}
