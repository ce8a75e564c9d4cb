using System.Numerics;
using Commands;
using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Views;

public sealed class BlockViewTests : IDisposable
{
    private readonly StartedGame game = new StartedGame(ContentTests.Load()).Frames(1);

    public void Dispose()
    {
        game.Dispose();
        game.Complaints.AssertNone();
    }

    private async Task<Actor> NewBlock()
    {
        var actor = await game.Engine.Assets.Get<ActorContainer>("TowerBlock").GetActor();
        actor.InitEntity();
        return actor;
    }

    [Fact]
    public async Task A_new_block_grows_to_its_full_size_whatever_happens_meanwhile()
    {
        var actor = await NewBlock();
        var body = actor.SceneObject.GetInTree<TowerBlockViewMonoComponent>()!;

        Action[] events =
        [
            () => actor.SceneObject.Position = new Vector3(3, 2, 0),
            () => body.Host.LocalScale = new Vector3(1.3f),
            body.ResetToDefault,
            () => actor.Command(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Upgrade }),
        ];
        foreach (var happens in events)
        {
            BeginToAppear();
            happens();
            game.Frames(30);
            Assert.Equal(Vector3.One, body.Host.WorldScale);
        }

        BeginToAppear();
        actor.SceneObject.Active = false;
        actor.SceneObject.Active = true;
        Assert.Equal(Vector3.One, body.Host.WorldScale);

        void BeginToAppear()
        {
            actor.Command(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Appearance });
            game.Frames(3);
            Assert.InRange(body.Host.WorldScale.X, 0.8f, 0.99f);
        }
    }

    [Fact]
    public async Task A_block_looks_like_its_level_and_comes_to_the_front_with_its_gun_while_it_is_dragged()
    {
        var actor = await NewBlock();
        var block = actor.SceneObject.GetInTree<TowerBlockViewMonoComponent>()!;
        var gun = game.Engine.Assets.Get<ObjectTemplate>("views/SawLevel1").Instantiate(game.Engine).Get<TowerWeaponViewMonoComponent>()!;

        string LookAt(int level)
        {
            actor.Command(new UpdateVisualToLevelCommand { Level = level });
            return block.SpriteRenderer.Sprite!.Name;
        }

        Assert.Equal(("Block1", "Block10", "Block10"), (LookAt(1), LookAt(10), LookAt(11)));

        var atRest = Orders();
        block.Host.LocalPosition = new Vector3(1, 2, 0);
        block.Host.LocalScale = new Vector3(1.3f);
        block.ShowSelection(true);
        block.SetSortingLayer(5, 10);
        gun.SetSortingLayer(5, 12);
        Assert.Equal([(5, 10), (5, 12), (5, 13)], Orders());
        Assert.Equal(1, Marks());

        block.ResetToDefault();
        gun.ResetToDefault();
        Assert.Equal(atRest, Orders());
        Assert.Equal((Vector3.Zero, Vector3.One, 0), (block.Host.LocalPosition, block.Host.LocalScale, Marks()));

        (int, int)[] Orders() =>
            [.. new Renderer[] { block.SpriteRenderer, gun.Host.Get<SkeletonRenderer>()!, gun.Host.Find("Disc")!.Get<SkeletonRenderer>()! }
                .Select(renderer => (renderer.SortingLayer, renderer.SortingOrder))];

        int Marks() => block.Host.Children.Count(mark => mark.Active && mark.Get<SpriteRenderer>() is not null);
    }

    [Theory]
    [InlineData("TowerBlock")]
    [InlineData("GreeceFortress1")]
    public async Task A_block_or_fortress_shows_how_broken_it_is_and_its_view_comes_back_whole_from_the_pool(string name)
    {
        game.Enter(GameStateIdentifierMap.LoadLocationState).Until(GameStateIdentifierMap.BattleState);
        var pool = EntityManager.GetSingleSystem<PoolingSystem>()!;
        var template = game.Engine.Assets.Get<ActorContainer>(name);
        var actor = await NewFromPool();
        var view = actor.SceneObject;
        Assert.Equal(("", "", "Cracks", "Holes"), (Damage(), Hit(0.3f), Hit(0.2f), Hit(0.3f)));

        game.Frames(3);
        Hit(1);
        pool.Release(actor);
        actor = await NewFromPool();
        Assert.Same(view, actor.SceneObject);
        Assert.Equal(("", Matrix3x2.Identity), (Damage(), view.Shift));

        async Task<Actor> NewFromPool()
        {
            var block = await template.GetActorFromPool<Actor>();
            block.InitEntity();
            return block;
        }

        string Hit(float share)
        {
            actor.Command(new DamageCommand<float> { DamageValue = share * actor.Entity!.GetComponent<HealthComponent>().CalculatedMaxValue });
            return Damage();
        }

        string Damage() => string.Join(" ", new[] { "Cracks", "Holes" }.Where(name => view.GetInTree<WallCracks>()!.Host.Find(name)!.Active));
    }
}
