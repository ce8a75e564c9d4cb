namespace SceneEngine;

/// <summary>Something that documents describe and that can be wrong as a whole while each of its values is right.</summary>
public interface IChecked
{
    /// <summary>
    /// What is wrong with it; null when nothing is. Asked once, when all content is loaded, of an object that was made to be asked: it
    /// knows no objects of the scene.
    /// </summary>
    string? Mistake { get; }
}
