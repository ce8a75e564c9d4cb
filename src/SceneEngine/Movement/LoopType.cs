namespace SceneEngine;

public enum LoopType
{
    /// <summary>Each time from the start value.</summary>
    Restart,

    /// <summary>There and back.</summary>
    Yoyo,

    /// <summary>Each time on from where the last one ended.</summary>
    Incremental,
}
