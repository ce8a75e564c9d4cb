using Components;
using Zelt.Tests.Content;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Zelt.Tests.Ui;

public sealed class UIAccessTests : IDisposable
{
    private static readonly int Icon = UIAccessIdentifierMap.Icon;
    private static readonly int Text = UIAccessIdentifierMap.Text;

    private readonly GameFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_parts_of_a_view_are_found_by_name()
    {
        folder["identifiers.json"] = """{ "UIAccessIdentifier": ["Icon", "Text"] }""";
        folder["views/A.json"] = """
            { "rect": [0, 0, 9, 9], "scripts": { "UIAccessPrefabs": {}, "UIAccessMonoComponent": {
                "RectTransforms": [{ "UIAccessIdentifier": "Text", "Value": "A" }, { "UIAccessIdentifier": "Icon", "Value": "B" },
                  { "UIAccessIdentifier": "Text", "Value": "C" }],
                "GenericAccess": [{ "UIAccessIdentifier": "Icon", "Value": "A" }, { "UIAccessIdentifier": "Icon", "Value": "B" }] } },
              "children": [{ "name": "B", "rect": [0, 0, 9, 9], "scripts": { "Label": {} } }, { "name": "C", "rect": [0, 0, 9, 9] }] }
            """;
        using var engine = new GameEngine(assets: folder.Load());
        var errors = new List<string>();
        engine.Log.Written += (_, text) => errors.Add(text);
        var view = engine.Assets.Get<ObjectTemplate>("views/A").Instantiate(engine);
        var access = view.Get<UIAccessMonoComponent>()!;

        Assert.Equal("A(Clone)", access.GetRectTransform(Text)!.Host.Name);
        Assert.Equal("A(Clone) C", Names(access.GetRectTransforms(Text)));
        Assert.Null(access.GetButton(Text));
        Assert.Null(access.GetGenericComponent<Label>(Icon));
        Assert.Equal("B", Names(access.GetGenericComponents<Label>(Icon)));

        Assert.Null(view.Get<UIAccessPrefabs>()!.GetPrefab(5));
        Assert.StartsWith("we dont have such prfb for id 5", Assert.Single(errors));
    }

    private static string Names<T>(ZeltPooledArray<T> scripts) where T : Script
    {
        var names = string.Join(' ', scripts.Items.Take(scripts.Count).Select(script => script.Host.Name));
        scripts.Dispose();
        return names;
    }
}
