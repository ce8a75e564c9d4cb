using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Reads the rectangles of a template. Documents write each as it is seen, in pixels of the whole view; here it gets its
/// place among the children of the object above it.
/// </summary>
internal static class RectReader
{
    public static readonly string[] Fields = ["rect", "pivot", "anchors"];

    /// <param name="fields">All that the document says of the object.</param>
    /// <param name="above">Where the object above lies in the view.</param>
    public static void Read(List<DocumentValue> fields, TemplatePart part, Vector2 above, bool isCanvas)
    {
        var (rect, pivot, anchors) = (Find(fields, "rect"), Find(fields, "pivot"), Find(fields, "anchors"));
        if (rect != null)
        {
            NoPlace(fields);
            var shape = RectShape.Small;
            if (pivot != null) shape = shape with { Pivot = pivot.Read<Vector2>() };
            if (anchors?.Read<Vector4>() is { } ends)
                shape = shape with { AnchorMin = new Vector2(ends.X, ends.Y), AnchorMax = new Vector2(ends.Z, ends.W) };
            part.Rect = shape;
            Lay(part, rect, above);
            return;
        }
        (pivot ?? anchors)?.Fail("only an object with a \"rect\" has that");
        if (isCanvas) part.Rect = RectShape.View;
        Put(part, isCanvas ? Vector2.Zero : above + new Vector2(part.Position.X, part.Position.Y), above);
    }

    /// <summary>A template that stands in another one can get another rectangle there, and what lies in it follows.</summary>
    public static void Nest(List<TemplatePart> parts, int top, List<DocumentValue> fields, Vector2 above)
    {
        var part = parts[top];
        var rect = Find(fields, "rect");
        if (part.Rect is not { } own)
        {
            rect?.Fail("the view is no rectangle");
            return;
        }
        NoPlace(fields);
        if (rect is null) Put(part, part.Origin, above);
        else Lay(part, rect, above);
        Carry(parts, top, own, part.Rect.Value);
    }

    private static DocumentValue? Find(List<DocumentValue> fields, string name) => fields.Find(field => field.Name == name);

    private static void NoPlace(List<DocumentValue> fields) =>
        Find(fields, "at")?.Fail("a rectangle has its place in \"rect\"");

    private static void Lay(TemplatePart part, DocumentValue rect, Vector2 above)
    {
        var written = rect.Read<Vector4>(); // middle and size
        var shape = part.Rect!.Value with { Size = new Vector2(written.Z, written.W) };
        part.Rect = shape;
        Put(part, shape.PivotAround(new Vector2(written.X, written.Y)), above);
    }

    private static void Put(TemplatePart part, Vector2 place, Vector2 above)
    {
        part.Origin = place;
        part.Position = new Vector3(place - above, part.Position.Z);
    }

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
