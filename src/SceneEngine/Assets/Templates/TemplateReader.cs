using System.Numerics;
using System.Text.Json;

namespace SceneEngine;

/// <summary>Reads a template's document, and puts the templates in it into their places once those are read, too.</summary>
internal sealed class TemplateReader
{
    private static readonly string[] PlaceFields = ["name", "at", "angle", "scale", "active"];
    private static readonly string[] ObjectFields =
        [.. PlaceFields, .. RectReader.Fields, "layer", "sorting", "sprite", "scripts", "children", "view"];

    private readonly List<(TemplatePart Part, ObjectTemplate? View, DocumentValue Place)> written = [];
    private readonly List<TreeReference> references = [];

    /// <summary>A view or script is missing and reported. References that mean it are right all the same.</summary>
    private bool isTorn;

    public TemplateReader(DocumentValue document)
    {
        document.File.TreeReferences = references;
        ReadObject(document, new TemplatePart { Name = document.File.Name });
    }

    public TemplatePart[] Finish()
    {
        var parts = new List<TemplatePart>();
        int[] starts = new int[written.Count];
        for (int i = 0; i < starts.Length; i++)
        {
            var (part, view, place) = written[i];
            int start = starts[i] = parts.Count;
            var above = Above(part);
            if (part.Parent >= 0) part.Parent = starts[part.Parent];
            if (view is null)
            {
                parts.Add(part);
                continue;
            }
            foreach (var inner in view.Parts)
                parts.Add(inner with { Parent = start + inner.Parent, FamilyStart = start + inner.FamilyStart });
            if (parts.Count == start) return []; // the other template has mistakes of its own
            parts[start].Parent = part.Parent;
            var fields = place.Members();
            RectReader.Nest(parts, start, fields, above);
            foreach (var field in fields)
                if (field.Name is not ("view" or "rect") && !ReadPlace(field, parts[start]))
                    place.Fail($"a child that is a view of its own takes only rect, {string.Join(", ", PlaceFields)}, not \"{field.Name}\"");
        }
        if (!isTorn) foreach (var reference in references) reference.Find(parts, starts);
        return [.. parts];
    }

    private void ReadObject(DocumentValue place, TemplatePart part)
    {
        var fields = place.Members();
        if (fields.Find("view") is { } view)
        {
            if (part.Parent < 0) view.Fail("only a child can be a view of its own");
            if (view.Read<ObjectTemplate>() is { } template)
            {
                view.Needs(template);
                written.Add((part, template, place));
            }
            else
            {
                isTorn = true;
            }
            return;
        }

        int number = written.Count;
        written.Add((part, null, place));
        var scripts = new List<ObjectRecipe>();
        Sprite? sprite = null;
        DocumentValue? sorting = null, children = null;
        bool lacksSprite = false;
        foreach (var field in fields)
        {
            switch (field.Name)
            {
                case "layer":
                    part.Layer = EngineForms.PhysicsLayer(field);
                    break;
                case "sorting":
                    sorting = field;
                    break;
                case "sprite":
                    sprite = field.Read<Sprite>();
                    lacksSprite = sprite is null;
                    if (part.Name.Length == 0) part.Name = sprite?.Name ?? "?";
                    break;
                case "scripts":
                    ReadScripts(field, scripts);
                    break;
                case "children":
                    children = field;
                    break;
                case "rect" or "pivot" or "anchors":
                    break;
                default:
                    if (!ReadPlace(field, part)) place.NoField(field.Name, "a scene object", ObjectFields);
                    break;
            }
        }
        if (part.Name.Length == 0) place.Fail("the object has no name");
        RectReader.Read(place, fields, part, Above(part), scripts);
        if (sprite != null) Show(sprite, part, scripts);
        if (sorting != null && !lacksSprite) Sort(sorting, scripts);
        part.Scripts = [.. scripts];
        foreach (var child in children?.Items() ?? []) ReadObject(child, new TemplatePart { Parent = number });
    }

    private TemplatePart? Above(TemplatePart part) => part.Parent < 0 ? null : written[part.Parent].Part;

    private static bool ReadPlace(DocumentValue field, TemplatePart part)
    {
        switch (field.Name)
        {
            case "name":
                part.Name = field.Text() ?? "?";
                return true;
            case "at":
                part.Position = field.Read<Vector3>();
                return true;
            case "angle":
                part.Rotation = Pose.FromDegrees(field.Read<float>());
                return true;
            case "scale":
                part.Scale = field.Json.ValueKind == JsonValueKind.Number
                    ? new Vector3(field.Read<float>())
                    : new Vector3(field.Read<Vector2>(), 1);
                return true;
            case "active":
                part.Active = field.Read<bool>();
                return true;
            default:
                return false;
        }
    }

    /// <summary>{ "Class": { fields } }, or a list of such fields for several scripts of one class.</summary>
    private void ReadScripts(DocumentValue written, List<ObjectRecipe> scripts)
    {
        foreach (var script in written.Members())
        {
            if (script.FindType(script.Name, typeof(Script)) is not { } type)
            {
                isTorn = true;
                continue;
            }
            foreach (var fields in script.Json.ValueKind == JsonValueKind.Array ? script.Items() : [script])
                if (fields.ChosenType(type) is { } chosen) scripts.Add(ValueReader.ReadFields(fields, StoredType.Of(chosen)));
        }
    }

    private static void Show(Sprite sprite, TemplatePart part, List<ObjectRecipe> scripts)
    {
        var type = StoredType.Of(part.Rect != null ? typeof(Image) : typeof(SpriteRenderer));
        // The object may list its renderer, too, to give it a colour or a size.
        var renderer = scripts.Find(script => script.Type == type);
        if (renderer is null) scripts.Insert(0, renderer = new ObjectRecipe(type));
        renderer.Add(type.Find("sprite")!, sprite);
    }

    private static void Sort(DocumentValue sorting, List<ObjectRecipe> scripts)
    {
        if (sorting.Json.ValueKind != JsonValueKind.Array || sorting.Json.GetArrayLength() != 2)
        {
            sorting.Expected("[\"layer\", order]");
            return;
        }
        var items = sorting.Items();
        int layer = EngineForms.SortingLayer(items[0]), order = items[1].Read<int>();
        var renderers = scripts.FindAll(script => typeof(Renderer).IsAssignableFrom(script.Type.Type));
        if (renderers.Count == 0) sorting.Fail("the object shows nothing that could be sorted");
        foreach (var renderer in renderers)
        {
            renderer.Add(renderer.Type.Find("sortingLayer")!, layer);
            renderer.Add(renderer.Type.Find("sortingOrder")!, order);
        }
    }
}
