namespace SceneEngine;

public enum RotationMode
{
    /// <summary>To the wanted angles the short way round.</summary>
    Shortest,

    /// <summary>By the whole difference of the angles, also more than once round.</summary>
    Full,

    /// <summary>By the angles, about the world's axes.</summary>
    AddWorld,

    /// <summary>By the angles, about the object's own axes.</summary>
    AddLocal,
}
