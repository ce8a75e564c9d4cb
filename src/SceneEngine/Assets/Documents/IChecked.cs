namespace SceneEngine;

/// <summary>An object from a document that can be wrong as a whole although each of its values is right.</summary>
public interface IChecked
{
    /// <summary>
    /// What is wrong with the object, or null. Asked once, when all content is loaded, on an object
    /// that was created for this question only: its references to scene objects are not set.
    /// </summary>
    string? Mistake { get; }
}
