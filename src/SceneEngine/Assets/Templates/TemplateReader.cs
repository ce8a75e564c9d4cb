using System.Numerics;
using System.Text.Json;

namespace SceneEngine;

/// <summary>Reads a template's document. Templates embedded in it are inserted once they have been read too.</summary>
internal sealed class TemplateReader
{
    private static readonly string[] PlaceFields = ["name", "at", "angle", "scale", "active"];
    private static readonly string[] ObjectFields =
        [.. PlaceFields, .. RectReader.Fields, "layer", "sorting", "sprite", "scripts", "children", "view"];
    private static readonly string[] ChangeFields = [.. PlaceFields, "rect", "scripts", "set", "children"];

    private readonly List<(TemplatePart Part, ObjectTemplate? View, DocumentValue Place)> written = [];
    private readonly List<TreeReference> references = [];

    /// <summary>
    /// A view or script is missing, which is reported already. References are then not checked, since they may mean the missing part.
    /// </summary>
    private bool isTorn;

    public TemplateReader(DocumentValue document)
    {
        document.File.TreeReferences = references;
        ReadObject(document, new TemplatePart { Name = document.File.Name });
    }

    public TemplatePart[] Finish()
    {
        var parts = new List<TemplatePart>();
        var starts = new int[written.Count];
        for (var i = 0; i < starts.Length; i++)
        {
            var (part, view, place) = written[i];
            var start = starts[i] = parts.Count;
            if (part.Parent >= 0)
                part.Parent = starts[part.Parent];
            if (view is null)
            {
                parts.Add(part);
                RectReader.Settle(parts, start);
                continue;
            }

            if (view.Parts.Length == 0)
                return []; // the embedded template has mistakes of its own

            foreach (var inner in view.Parts)
            {
                parts.Add(inner with
                {
                    Parent = start + inner.Parent,
                    Values = Array.ConvertAll(inner.Values, values => values with { FamilyStart = start + values.FamilyStart }),
                });
            }

            parts[start].Parent = part.Parent;
            if (start == 0)
                parts[start].Name = part.Name;
            RectReader.Settle(parts, start);
            Change(place.Members(), parts, start);
        }

        if (!isTorn)
        {
            foreach (var reference in references)
                reference.Find(parts, starts);
        }

        return [.. parts];
    }

    private void ReadObject(DocumentValue place, TemplatePart part)
    {
        var fields = place.Members();
        var number = written.Count;
        if (fields.Find("view") is not { } view)
        {
            written.Add((part, null, place));
            ReadOwn(place, fields, part);
        }
        else if (view.Read<ObjectTemplate>() is { } template)
        {
            view.Needs(template);
            written.Add((part, template, place));
        }
        else
        {
            isTorn = true;
            return;
        }

        foreach (var child in fields.Find("children")?.Items() ?? [])
            ReadObject(child, new TemplatePart { Parent = number });
    }

    /// <summary>Reads an object that is no embedded template.</summary>
    private void ReadOwn(DocumentValue place, List<DocumentValue> fields, TemplatePart part)
    {
        var scripts = new List<ObjectRecipe>();
        Sprite? sprite = null;
        DocumentValue? sorting = null;
        var lacksSprite = false;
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
                    if (part.Name.Length == 0)
                        part.Name = sprite?.Name ?? "?";
                    break;
                case "scripts":
                    ReadScripts(field, scripts);
                    break;
                case "children" or "rect" or "pivot" or "anchors":
                    break;
                default:
                    if (!ReadPlace(field, part))
                        place.NoField(field.Name, "a scene object", ObjectFields);
                    break;
            }
        }

        if (part.Name.Length == 0)
            place.Fail("the object has no name");
        RectReader.Read(place, fields, part, Above(part), scripts);
        if (sprite is not null)
            Show(sprite, part, scripts);
        if (sorting is not null && !lacksSprite)
            Sort(sorting, scripts);
        foreach (var script in scripts)
            part.Add(script);
    }

    /// <summary>
    /// Applies what a document changes in an embedded template. Fields beside "view" change its top object, fields
    /// in "set" change the objects below. Fields of existing scripts can be written without the script's class.
    /// </summary>
    private void Change(List<DocumentValue> fields, List<TemplatePart> parts, int top)
    {
        var end = parts.Count;
        ChangeOne(fields, parts, top);
        foreach (var change in fields.Find("set")?.Members() ?? [])
        {
            var found = TreeReference.Called(change.Name, parts, Enumerable.Range(top + 1, end - top - 1));
            if (!TreeReference.IsOne(found, change, change.Name, parts.Skip(top + 1)))
                continue;

            var changed = change.Members();
            if (changed.Find(field => field.Name is "view" or "set" or "children") is { } misplaced)
                misplaced.Fail("only the whole template can have it, beside its \"view\"");
            ChangeOne(changed, parts, found[0]);
        }
    }

    private void ChangeOne(List<DocumentValue> fields, List<TemplatePart> parts, int i)
    {
        var part = parts[i];
        if (part.Rect is not null)
            RectReader.NoPlace(fields);
        foreach (var field in fields)
        {
            if (field.Name == "rect")
                RectReader.Change(parts, i, field);
            else if (field.Name == "scripts")
                ChangeScripts(field, part);
            else if (field.Name is not ("view" or "set" or "children") && !ReadPlace(field, part))
                ChangeField(field, part);
        }
    }

    private void ChangeScripts(DocumentValue field, TemplatePart part)
    {
        var scripts = new List<ObjectRecipe>();
        ReadScripts(field, scripts);
        foreach (var script in scripts)
        {
            var known = Array.IndexOf(part.Scripts, script.Type);
            if (known < 0)
                part.Add(script);
            else
                part.Values = [.. part.Values, new ScriptValues(known, script, 0)];
        }
    }

    private static void ChangeField(DocumentValue field, TemplatePart part)
    {
        // The fields of a CanvasRect are written as "rect".
        int[] scripts = [.. Enumerable.Range(0, part.Scripts.Length).Where(i => part.Scripts[i].Type != typeof(CanvasRect))];
        int[] found = [.. scripts.Where(i => part.Scripts[i].Find(field.Name) is not null)];
        if (found.Length == 1)
        {
            var type = part.Scripts[found[0]];
            var member = type.Find(field.Name)!;
            var value = new ObjectRecipe(type);
            value.Add(member, ValueReader.Read(field, member.Type, member));
            part.Values = [.. part.Values, new ScriptValues(found[0], value, 0)];
        }
        else if (found.Length == 0)
        {
            var names = scripts.SelectMany(i => part.Scripts[i].Members).Select(member => member.Name);
            field.NoField(field.Name, $"\"{part.Name}\" or its scripts", names.Concat(ChangeFields));
        }
        else
        {
            field.Fail($"{string.Join(" and ", found.Select(i => part.Scripts[i].Type.Name))} have it; write it in \"scripts\"");
        }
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

    /// <summary>Reads { "Class": { fields } }, or a list of such fields for several scripts of one class.</summary>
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
                if (fields.ChosenType(type) is { } chosen)
                    scripts.Add(ValueReader.ReadFields(fields, StoredType.Of(chosen)));
        }
    }

    private static void Show(Sprite sprite, TemplatePart part, List<ObjectRecipe> scripts)
    {
        var type = StoredType.Of(part.Rect is not null ? typeof(Image) : typeof(SpriteRenderer));
        // The document may list the renderer in "scripts" too, to set its colour or size.
        var renderer = scripts.Find(script => script.Type == type);
        if (renderer is null)
            scripts.Insert(0, renderer = new ObjectRecipe(type));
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
        if (renderers.Count == 0)
            sorting.Fail("the object shows nothing that could be sorted");
        foreach (var renderer in renderers)
        {
            renderer.Add(renderer.Type.Find("sortingLayer")!, layer);
            renderer.Add(renderer.Type.Find("sortingOrder")!, order);
        }
    }
}
