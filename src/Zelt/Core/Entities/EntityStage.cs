namespace ZeltFramework.Core;

/// <summary>How far an entity's start has come. This decides what happens at once with a component or system that is added.</summary>
internal enum EntityStage
{
    /// <summary>Nothing happens until the entity starts.</summary>
    Waiting,

    /// <summary>An added component is initialised at once; an added system is bound together with the others.</summary>
    InitsComponents,

    /// <summary>An added system is bound at once, and initialised together with the others.</summary>
    BindsSystems,

    /// <summary>An added system is bound and initialised at once.</summary>
    InitsSystems,

    /// <summary>
    /// All steps happen at once. The last calls of a start or of a move to another world are still to come, so the entity can't move now.
    /// </summary>
    Settles,

    /// <summary>All steps happen at once.</summary>
    Inited,
}
