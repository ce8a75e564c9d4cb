namespace SceneEngine;

/// <summary>Two colliders that touch, or did and still have to hear that it is over.</summary>
internal sealed class Contact
{
    private uint _firstId, _secondId;

    public Collider2D First { get; private set; } = null!;
    public Collider2D Second { get; private set; } = null!;

    public bool IsTouching;
    public bool FirstKnows, SecondKnows;
    public bool IsWaiting;

    /// <summary>The last step in which the two were found together.</summary>
    public int Step;

    /// <summary>Place in the list of all contacts.</summary>
    public int Index;

    public ulong Key => (ulong)_firstId << 32 | _secondId;

    /// <summary>False once either was switched off, destroyed or moved to a layer that the other does not meet.</summary>
    public bool CanLast(Settings settings) =>
        First.IsRunning && Second.IsRunning && First.Id == _firstId && Second.Id == _secondId
        && !First.Host.IsLeaving && !Second.Host.IsLeaving && settings.Meet(First.Host.Layer, Second.Host.Layer);

    public void Between(Collider2D first, Collider2D second)
    {
        (First, Second) = (first, second);
        (_firstId, _secondId) = (first.Id, second.Id);
        Step = 0;
    }

    public void Forget() => First = Second = null!;

    public static ulong KeyOf(Collider2D first, Collider2D second) => (ulong)first.Id << 32 | second.Id;
}
