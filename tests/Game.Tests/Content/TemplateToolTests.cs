using Components;
using Game.Tests.Core;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Content;

public sealed class RequirementTests : IDisposable
{
    private readonly GameFolder folder = new();
    private readonly TestGame game = new();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>What a tool says to somebody who has put a template together.</summary>
    [Fact]
    public void A_template_is_told_what_it_lacks()
    {
        var template = folder.Template("""{ "components": { "AbilitiesHolderComponent": {} }, "systems": ["CompositeAbilitiesSystem"] }""");
        using var log = new CapturedLog();
        RequirementChecker.CheckRequirements(template);
        Assert.Equal(["A needs a AbilitiesSystemBluePrint"], log.Lines);

        // What it has is needed all the same.
        var needs = RequirementChecker.RequiredAtContainerBPs(template);
        Assert.True(RequirementChecker.IsAlrdyHaveComponentBluePrint(needs, typeof(AbilitiesHolderComponent)));
        Assert.True(RequirementChecker.IsAlrdyHaveSystemBluePrint(needs, typeof(AbilitiesSystem)));
        Assert.False(RequirementChecker.IsAlrdyHaveSystemBluePrint(needs, typeof(CompositeAbilitiesSystem)));
    }
}
