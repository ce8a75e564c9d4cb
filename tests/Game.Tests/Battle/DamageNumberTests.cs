using System.Numerics;
using Commands;
using Components;
using Game.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Core;

namespace Game.Tests.Battle;

public sealed class DamageNumberTests : IDisposable
{
    private readonly Road road = new();

    public void Dispose()
    {
        road.Dispose();
        Assert.Empty(road.Game.Complaints);
    }

    [Fact]
    public void Whoever_is_hit_flashes_the_weaker_the_sooner_it_comes_again()
    {
        var enemy = road.Put(4);
        enemy.GetComponent<HealthComponent>().Setup(100);
        var figure = enemy.GetTransform().GetInTree<SkeletonRenderer>()!;
        var size = figure.Host.LocalScale;
        foreach (var flash in new[] { 1f, 0.3f })
        {
            Hit(enemy, 7);
            Assert.True(figure.Host.LocalScale.X > size.X);
            Assert.Equal(flash, figure.Flash, 0.01f);
            road.Seconds(0.3f);
            Assert.Equal((0, size), (figure.Flash, figure.Host.LocalScale));
        }
    }

    [Fact]
    public void A_number_adds_up_what_is_lost_near_it_until_it_fades()
    {
        var (enemy, neighbour, other) = (road.Put(1), road.Put(2), road.Put(5));
        foreach (var hurt in new[] { enemy, neighbour, other })
            hurt.GetComponent<HealthComponent>().Setup(100);
        foreach (var (hurt, damage, numbers) in new[] { (enemy, 12.9f, "12"), (neighbour, 7, "19"), (other, 5, "19 5"), (enemy, 3, "22 5") })
        {
            Hit(hurt, damage);
            Assert.Equal(numbers, Numbers());
            road.Seconds(0.1f);
        }

        road.Seconds(0.8f);
        Assert.Equal("", Numbers());
        Hit(enemy, 4);
        Assert.Equal("4", Numbers());
    }

    [Fact]
    public void Who_has_a_cooldown_shows_no_further_number_until_it_is_over()
    {
        var enemy = road.Put(4);
        enemy.GetComponent<HealthComponent>().Setup(100);
        enemy.AddComponent<ShowDamageCooldownComponent>().Cooldown = 1;
        enemy.GetSystem<ShowDamageUnitSystem>()!.InitSystem();
        foreach (var numbers in new[] { "2", "", "2" })
        {
            Hit(enemy, 2);
            Hit(enemy, 3);
            Assert.Equal(numbers, Numbers());
            road.Seconds(0.9f);
        }
    }

    [Fact]
    public void Each_storey_tells_its_losses_at_its_own_edge()
    {
        for (var storeys = 0; storeys < 3; storeys++)
            road.Mount("Saw");
        road.Seconds(3); // until the camera rests
        var parts = TowerBlocksHolderComponent.Current!.Blocks.ToArray().Select(block => block.Entity!).ToArray();
        for (var hit = 0; hit < 2; hit++)
        {
            foreach (var part in parts)
                Hit(part, 2);
            road.Seconds(0.3f);
        }

        Assert.Equal("-4 -4 -4 -4", Numbers());
        foreach (var (number, part) in Shown().Zip(parts))
        {
            var place = StartedGame.Single<CameraComponent>().Camera.ScreenToWorld(number.Host.Position.AsVector2());
            Assert.InRange(part.GetPosition().X - place.X, 0.6f, 1.5f);
        }
    }

    [Fact]
    public void More_numbers_than_there_are_come_all_the_same()
    {
        for (var i = 0; i < 70; i++)
            EntityManager.Command(new ShowDamageCommand { Value = 1, Position = new(i * 3, 0, 0) });
        Assert.Equal(70, Shown().Count);
        road.Seconds(1);
        Assert.Equal("", Numbers());
    }

    /// <summary>Of those who die at a height of 2, one is struck by something great, one burns, one is shot.</summary>
    [Theory]
    [InlineData("HurlsDeadComponent", true, false)]
    [InlineData("HitColourComponent", false, true)]
    [InlineData("", false, false)]
    public void Everybody_sees_what_killed_an_enemy(string mark, bool flies, bool isBurnt)
    {
        var killer = Entity.Get("killer").Init();
        if (mark == "HurlsDeadComponent")
            killer.AddComponent(new HurlsDeadComponent());
        else if (mark != "")
            killer.AddComponent(new HitColourComponent { Colour = new Colour(0xFF, 0x94, 0x78) });
        var enemy = road.Put(4, height: 2);
        road.Game.Frames(2);
        var figure = enemy.GetTransform().GetInTree<SkeletonRenderer>()!;
        var start = figure.Host.Position;
        enemy.Command(new DamageCommand<float> { DamageDealer = killer, DamageValue = 1000 });
        road.Seconds(0.3f);
        var middle = figure.Host.Position.Y + 0.55f * figure.Host.Right.X; // he turns about it
        Assert.Equal((flies, isBurnt), (middle > start.Y + 0.55f + 0.5f, figure.Colour.R > figure.Colour.B));
        Assert.True(figure.Colour.G < 0xC0, "he looks alive");
        road.Seconds(1.1f);
        Assert.Equal(road.Tower.GetPosition().Y, figure.Host.Position.Y, 0.1f); // from a heap, too, all come down
    }

    [Fact]
    public void Neighbours_whom_one_blow_throws_off_are_soon_seen_apart()
    {
        var killer = Entity.Get("killer").Init();
        killer.AddComponent(new HurlsDeadComponent());
        for (var blow = 0; blow < 5; blow++)
        {
            var enemies = new[] { 4, 4.3f, 4.6f }.Select(place => road.Put(place)).ToArray();
            road.Game.Frames(2);
            foreach (var enemy in enemies)
                enemy.Command(new DamageCommand<float> { DamageDealer = killer, DamageValue = 1000 });
            road.Seconds(0.35f);
            var middles = enemies.Select(enemy => enemy.GetTransform().GetInTree<SkeletonRenderer>()!.Host)
                .Select(figure => figure.Position.AsVector2() + 0.55f * new Vector2(-figure.Right.Y, figure.Right.X)).ToArray();
            for (var i = 0; i < 3; i++)
                Assert.True(Vector2.Distance(middles[i], middles[(i + 1) % 3]) > 0.6f, $"blow {blow}: {string.Join(' ', middles)}");
            road.Seconds(2);
        }
    }

    private static void Hit(Entity hurt, float damage) => hurt.Command(new DamageCommand<float> { DamageValue = damage });

    private string Numbers() => string.Join(' ', Shown().Select(number => number.Host.Get<Label>()!.Text));

    private List<DamageUIMonoComponent> Shown()
    {
        var found = new List<DamageUIMonoComponent>();
        foreach (var root in road.Game.Engine.Scene.Roots)
            root.GetAllInTree(found, inactiveToo: false);
        return found;
    }
}
