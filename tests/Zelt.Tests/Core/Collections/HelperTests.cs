using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;
using ZeltFramework.Engine.Helpers;

namespace Zelt.Tests.Core;

public class HelperTests
{
    [Fact]
    public void Missing_values_are_made_once()
    {
        var lists = new Dictionary<int, List<string>>();
        lists.AddOrGet(1, out var made);
        made.Add("kept");
        lists.AddOrGet<int, string, List<string>>(1, out var again);
        Assert.Same(made, again);
        Assert.Single(lists);
    }

    [Fact]
    public void Elements_are_added_once_and_removed_one_by_one()
    {
        var list = new ZeltList<string?> { "a", "b", null, "b", "b", "c" };
        Assert.False(list.AddOrRemoveElement("c", true));
        Assert.True(list.AddOrRemoveElement("b", false));
        Assert.Equal(["a", null, "b", "b", "c"], list);

        list.RemoveElement(element => element!.Length == 1 && element == "b");
        Assert.Equal(["a", null, "c"], list);

        var unique = new List<string> { "a" };
        unique.AddUniqueElement("a");
        unique.AddUniqueElement("b");
        Assert.Equal(["a", "b"], unique);
    }

    [Fact]
    public void Null_values_leave_a_dictionary()
    {
        var dictionary = new Dictionary<int, string?> { [1] = null, [2] = "a", [3] = null, [4] = "b", [5] = null };
        dictionary.RemoveNullValues();
        Assert.Equal([2, 4], dictionary.Keys.Order());
    }

    [Fact]
    public void A_random_pick_reaches_every_element()
    {
        string[] items = ["a", "b", "c"];
        var picked = new HashSet<string>();
        for (var i = 0; i < 500; i++)
        {
            picked.Add(items.GetRandomElement());
            picked.Add(items.ToList().GetRandomElement());
            picked.Add(items.Select(item => item).GetRandomElement());
        }

        Assert.Equal(items, picked.Order());
        Assert.Null(Array.Empty<string>().GetRandomOrDefaultElement());
        Assert.Null(((List<string>?)null).GetRandomOrDefaultElement());
        Assert.Throws<ArgumentOutOfRangeException>(() => new List<string>().GetRandomElement());
    }

    [Fact]
    public void Members_are_reached_by_name()
    {
        var target = new Hidden();
        target.SetPrivateFieldValue("field", "changed");
        target.SetPrivateFieldValue("no such field", "changed");
        target.CallPrivateMethod("Append", " twice");
        Assert.Equal("changed twice", target.GetPrivateFieldValue<string>("field"));
        Assert.Null(target.GetPrivateFieldValue<string>("no such field"));
    }

    private sealed class Hidden
    {
        private string field = "first";

        private void Append(string text) => field += text;
    }
}
