using System.Numerics;
using Commands;
using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Battle;

/// <summary>A battle before a tower that stands and cannot fall. Only those come whom the test sends. The guns are silent.</summary>
internal sealed class Road : IDisposable
{
    private const float Overlap = 0.1f;
    private const float Touch = 0.02f;

    public Road()
    {
        Game = new StartedGame(ContentTests.Load()).Frames(1).Enter(GameStateIdentifierMap.LoadLocationState).Until(GameStateIdentifierMap.BattleState);
        StartedGame.Single<GameStateComponent>().Owner.RemoveComponent<BattleInProgressGlobalTagComponent>();
        Tower = StartedGame.Single<TowerTagComponent>().Owner;
        Tower.RemoveZeltSystem<TowerDynamicMoveSystem>();
        StartedGame.Single<HeroTagComponent>().Owner.RemoveZeltSystem<HealthSystem>();
        SilenceGuns();

        Crowd = EntityManager.Default.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>());
        foreach (var early in Crowd)
            early.ZeltDestroy();
        Game.Frames(1);
    }

    public StartedGame Game { get; }

    public Entity Tower { get; }

    /// <summary>All who live.</summary>
    public EntitiesFilter Crowd { get; }

    public float Front => Tower.GetComponent<BodyBoundsProviderComponent>().Get.Bounds.Max.X;

    public static Entity Gun => StartedGame.Single<HeroTagComponent>().Owner.GetComponent<CurrentWeaponComponent>().Weapon.Entity!;

    private static FieldInfoComponent Field => StartedGame.Single<FieldInfoComponent>();

    /// <summary>Somebody comes in at the right, on any line.</summary>
    public Entity Send(string template = "SatyrContainer")
    {
        var kind = Game.Engine.Assets.Get<ActorContainer>(template).GetComponent<SpawnPointTypeComponent>()!;
        return Send(template, Field.GetRandomSpawnPosition(kind.Id), 8.5f, 0);
    }

    /// <summary>Somebody stands so far from the tower's front and above the road. All of them are on one line.</summary>
    public Entity Put(float way, float height = 0, string template = "SatyrContainer")
    {
        var line = Field.GetMiniBossSpawnPoint();
        line.Layer = Game.Engine.Assets.Settings.PhysicsLayers.IndexOf("Line3");
        return Send(template, line, way, height);
    }

    private Entity Send(string template, SpawnPointData line, float way, float height)
    {
        var actor = Game.Engine.Assets.Get<ActorContainer>(template).GetActor().Result;
        actor.SceneObject.Position = new Vector3(Front + way, Field.GetGroundY(line.RoadLineId) + height, 0);
        actor.InitEntity();
        var enemy = actor.Entity!;
        enemy.GetComponent<RoadLineComponent>().LineId = line.RoadLineId;
        enemy.GetComponent<MoveSpeedComponent>().Setup(1.4f);
        enemy.Command(new SetPhysicsLayerCommand { Layer = line.Layer });
        enemy.Command(new SetMoveCommand { Move = true });
        return enemy;
    }

    /// <summary>Another block on top of those that there are, with this gun.</summary>
    public Entity Mount(string gun)
    {
        var assets = Game.Engine.Assets;
        var block = Tower.AddBlock(assets.Get<ActorContainer>("TowerBlock"), level: 1).Result!;
        return block.MountWeapon(assets.Get<ActorContainer>(gun), level: 1).Result!;
    }

    public static void SilenceGuns() => Gun.Command(new ForceStopAICommand());

    public static void FireAtWill() => Gun.Command(new ForceStartAICommand());

    public void Seconds(float seconds) => Game.Frames((int)(seconds * 60));

    public static void Kill(Entity enemy) => enemy.Command(new DamageCommand<float> { DamageValue = 1000000 });

    /// <summary>Of all who stand.</summary>
    public float Height => Crowd.ToArray().Where(Stands).Max(unit => HeightOf(unit) + Body(unit).Size.Y);

    /// <summary>Above the road.</summary>
    public static float HeightOf(Entity unit) => unit.GetPosition().Y - Field.GetGroundY(LineOf(unit));

    /// <summary>Who stands in somebody else, in the tower, or on nothing.</summary>
    public IEnumerable<string> Misplaced()
    {
        foreach (var unit in Crowd.ToArray().Where(Stands))
        {
            var body = Body(unit);
            var others = Crowd.ToArray().Where(other => other != unit && LineOf(other) == LineOf(unit) && Stands(other)).Select(Body)
                // Big and small ones pass each other.
                .Where(other => MathF.Abs(other.Size.Y - body.Size.Y) < Touch).ToArray();
            if (others.Any(other => MathF.Min(body.Max.X, other.Max.X) - MathF.Max(body.Min.X, other.Min.X) > Overlap
                && MathF.Min(body.Max.Y, other.Max.Y) - MathF.Max(body.Min.Y, other.Min.Y) > Overlap))
                yield return $"{unit} stands in somebody";
            if (body.Min.X < Front - Touch)
                yield return $"{unit} stands in the tower";
            if (HeightOf(unit) > Touch
                && !others.Any(other => MathF.Abs(other.Max.Y - body.Min.Y) < Touch && other.Min.X < body.Max.X + Overlap && other.Max.X > body.Min.X - Overlap))
                yield return $"{unit} stands on nothing";
        }
    }

    public void Dispose() => Game.Dispose();

    private static int LineOf(Entity unit) => unit.GetComponent<RoadLineComponent>().LineId;

    private static bool Stands(Entity unit) =>
        !unit.ContainsMask<JumpingInProgressTagComponent>() && !unit.ContainsMask<FallingInProgressTagComponent>();

    private static Bounds Body(Entity unit) => unit.GetComponent<BodyBoundsProviderComponent>().Get.Bounds;
}
