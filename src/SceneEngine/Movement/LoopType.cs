namespace SceneEngine;

public enum LoopType
{
    /// <summary>Each round begins at the start value.</summary>
    Restart,

    /// <summary>Every second round runs backwards.</summary>
    Yoyo,

    /// <summary>Each round begins where the last one ended.</summary>
    Incremental,
}
