using System.Numerics;
using Commands;
using Components;
using Game.Tests.Start;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Battle;

public sealed class FortressFaceTests
{
    [Theory]
    [InlineData("GreeceFortress5")]
    [InlineData("ScandinaviaFortress5")]
    [InlineData("GreeceNightFortress5")]
    [InlineData("ScandinaviaSunnyFortress5")]
    public async Task A_last_fortress_bends_the_tower_that_it_holds_and_rests_when_the_hero_has_fallen(string name)
    {
        using var road = new Road();
        var fortress = await road.Game.Engine.Assets.Get<ActorContainer>(name).GetActor();
        fortress.SceneObject.Position = new Vector3(road.Front + 2, -6.45f, 0);
        fortress.InitEntity();
        road.Game.Frames(2);
        Assert.Equal(0, Lean());
        fortress.Entity!.Command(new HoldsTowerCommand());
        road.Seconds(0.9f);
        Assert.NotEqual(0, Lean());

        EntityManager.Command(new PlayerDeadCommand());
        road.Seconds(10);
        Assert.False(fortress.SceneObject.Find("Puff")!.Active);
        Assert.Empty(road.Game.Complaints);

        static float Lean() => StartedGame.Single<HeroTagComponent>().Owner.AsActor().SceneObject.Shift.M12;
    }
}
