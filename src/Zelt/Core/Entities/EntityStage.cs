namespace ZeltFramework.Core;

/// <summary>How far an entity's start has come. It decides what happens at once with a component or system that joins.</summary>
internal enum EntityStage
{
    /// <summary>Nothing happens: the start will take care of it.</summary>
    Waiting,

    /// <summary>A component is initialised at once; a system is bound with the others.</summary>
    InitsComponents,

    /// <summary>A system is bound at once and initialised with the others.</summary>
    BindsSystems,

    /// <summary>A system is bound and initialised at once too.</summary>
    InitsSystems,

    /// <summary>Everything happens at once.</summary>
    Inited,
}
