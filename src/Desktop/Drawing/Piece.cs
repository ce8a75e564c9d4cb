namespace Desktop;

/// <summary>A rectangle of the atlas, and the place that it takes in its drawing (y down).</summary>
internal readonly record struct Piece(float X, float Y, float Width, float Height, float Left, float Top, float Right, float Bottom);
