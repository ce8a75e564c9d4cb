namespace SceneEngine;

public enum RotationMode
{
    /// <summary>To the given angles, the short way round.</summary>
    Shortest,

    /// <summary>To the given angles by their whole difference, which may be more than one full turn.</summary>
    Full,

    /// <summary>By the given angles, about the world's axes.</summary>
    AddWorld,

    /// <summary>By the given angles, about the object's own axes.</summary>
    AddLocal,
}
