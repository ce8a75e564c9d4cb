namespace SceneEngine;

/// <summary>Thrown when the content has mistakes; lists all of them. The program should show them and end.</summary>
public sealed class ContentException(IReadOnlyList<ContentMistake> mistakes) : Exception(string.Join('\n', mistakes))
{
    public IReadOnlyList<ContentMistake> Mistakes => mistakes;
}

/// <param name="Place">Where in the file, like "children[2].scripts.Wheel.radius" or "line 3, column 5"; may be empty.</param>
public sealed record ContentMistake(string File, string Place, string Message)
{
    public override string ToString() => Place.Length > 0 ? $"{File}, {Place}: {Message}" : $"{File}: {Message}";
}
