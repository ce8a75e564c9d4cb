using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Reads the rectangles of a template. Documents write each one in pixels of the whole view; once
/// all parts are known, it is converted to a place relative to its parent.
/// </summary>
internal static class RectReader
{
    public static readonly string[] Fields = ["rect", "pivot", "anchors"];

    /// <summary>
    /// Sets the part's rectangle, still in pixels of the view, and adds its <see cref="CanvasRect"/>, if the object is a rectangle at all.
    /// </summary>
    /// <param name="fields">All fields that the document writes for the object.</param>
    /// <param name="above">The object's parent.</param>
    public static void Read(
        DocumentValue place, List<DocumentValue> fields, TemplatePart part, TemplatePart? above, List<ObjectRecipe> scripts)
    {
        if (Has<CanvasRect>(scripts))
            place.Fail("a CanvasRect is written as \"rect\"");
        var (rect, pivot, anchors) = (fields.Find("rect"), fields.Find("pivot"), fields.Find("anchors"));
        if (rect is not null)
        {
            var shape = RectShape.Small;
            if (pivot is not null)
                shape = shape with { Pivot = pivot.Read<Vector2>() };
            if (anchors?.Read<Vector4>() is { } ends)
                shape = shape with { AnchorMin = new Vector2(ends.X, ends.Y), AnchorMax = new Vector2(ends.Z, ends.W) };
            part.Rect = shape;
            NoPlace(fields);
            Lay(part, rect);
        }
        else if (Has<Canvas>(scripts))
        {
            part.Rect = RectShape.View;
            Put(part, Vector2.Zero);
        }
        else if (Has<Graphic>(scripts) || above?.Rect is not null && fields.Find("sprite") is not null)
        {
            place.Fail("what a canvas shows needs a \"rect\"");
        }

        if (rect is null)
            (pivot ?? anchors)?.Fail("only an object with a \"rect\" has that");
        if (part.Rect is not null)
            scripts.Add(new ObjectRecipe(StoredType.Of(typeof(CanvasRect))));
    }

    /// <summary>
    /// Converts a rectangle's place from pixels of the view to one relative to its parent, which has to be converted already.
    /// </summary>
    public static void Settle(List<TemplatePart> parts, int i)
    {
        var part = parts[i];
        if (part.Rect is null)
            return;

        for (var above = part.Parent; above >= 0; above = parts[above].Parent)
            part.Position -= parts[above].Position with { Z = 0 };
    }

    /// <summary>Replaces the rectangle of an object that comes from an embedded template; the rectangles below it follow.</summary>
    public static void Change(List<TemplatePart> parts, int i, DocumentValue rect)
    {
        var part = parts[i];
        if (part.Rect is not { } own)
        {
            rect.Fail($"\"{part.Name}\" is no rectangle");
            return;
        }

        Lay(part, rect);
        Settle(parts, i);
        Carry(parts, i, own, part.Rect.Value);
    }

    public static void NoPlace(List<DocumentValue> fields) =>
        fields.Find("at")?.Fail("a rectangle has its place in \"rect\"");

    private static bool Has<T>(List<ObjectRecipe> scripts) => scripts.Exists(script => script.Type.Type.IsAssignableTo(typeof(T)));

    private static void Lay(TemplatePart part, DocumentValue rect)
    {
        var written = rect.Read<Vector4>(); // x and y of the middle, width, height
        var shape = part.Rect!.Value with { Size = new Vector2(written.Z, written.W) };
        part.Rect = shape;
        Put(part, shape.PivotAround(new Vector2(written.X, written.Y)));
    }

    private static void Put(TemplatePart part, Vector2 place) => part.Position = new Vector3(place, part.Position.Z);

    private static void Carry(List<TemplatePart> parts, int parent, in RectShape before, in RectShape after)
    {
        if (before == after)
            return;

        for (var i = parent + 1; i < parts.Count; i++)
        {
            var part = parts[i];
            if (part.Parent != parent || part.Rect is not { } shape)
                continue;

            var next = shape.Follow(before, after, out var move);
            part.Position += new Vector3(move, 0);
            part.Rect = next;
            Carry(parts, i, shape, next);
        }
    }
}
