using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Reads the rectangles of a template. Documents write each as it is seen, in pixels of the whole view; once all parts are
/// known it gets its place among the children of the object above it.
/// </summary>
internal static class RectReader
{
    public static readonly string[] Fields = ["rect", "pivot", "anchors"];

    /// <summary>Gives the object its rectangle, still at its place in the view, and the script that keeps it, when it is one.</summary>
    /// <param name="fields">All that the document says of the object.</param>
    /// <param name="above">The object that holds this one.</param>
    public static void Read(
        DocumentValue place, List<DocumentValue> fields, TemplatePart part, TemplatePart? above, List<ObjectRecipe> scripts)
    {
        if (Has<CanvasRect>(scripts)) place.Fail("a CanvasRect is written as \"rect\"");
        var (rect, pivot, anchors) = (fields.Find("rect"), fields.Find("pivot"), fields.Find("anchors"));
        if (rect != null)
        {
            var shape = RectShape.Small;
            if (pivot != null) shape = shape with { Pivot = pivot.Read<Vector2>() };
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
        else if (Has<Graphic>(scripts) || above?.Rect != null && fields.Find("sprite") != null)
        {
            place.Fail("what a canvas shows needs a \"rect\"");
        }
        if (rect is null) (pivot ?? anchors)?.Fail("only an object with a \"rect\" has that");
        if (part.Rect != null) scripts.Add(new ObjectRecipe(StoredType.Of(typeof(CanvasRect))));
    }

    /// <summary>Takes a rectangle from its place in the view to that among its parent's children, which has found its own before.</summary>
    public static void Settle(List<TemplatePart> parts, int i)
    {
        var part = parts[i];
        if (part.Rect is null) return;
        for (int above = part.Parent; above >= 0; above = parts[above].Parent)
            part.Position -= parts[above].Position with { Z = 0 };
    }

    /// <summary>An object of a template that stands in another one can get another rectangle there, and what lies in it follows.</summary>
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
        var written = rect.Read<Vector4>(); // middle and size
        var shape = part.Rect!.Value with { Size = new Vector2(written.Z, written.W) };
        part.Rect = shape;
        Put(part, shape.PivotAround(new Vector2(written.X, written.Y)));
    }

    private static void Put(TemplatePart part, Vector2 place) => part.Position = new Vector3(place, part.Position.Z);

    private static void Carry(List<TemplatePart> parts, int parent, in RectShape before, in RectShape after)
    {
        if (before == after) return;
        for (int i = parent + 1; i < parts.Count; i++)
        {
            var part = parts[i];
            if (part.Parent != parent || part.Rect is not { } shape) continue;
            var next = shape.Follow(before, after, out var move);
            part.Position += new Vector3(move, 0);
            part.Rect = next;
            Carry(parts, i, shape, next);
        }
    }
}
