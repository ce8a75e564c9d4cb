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

/// <summary>A battle in which the tower stands still and can't be lost, its gun doesn't fire, and only the test sends enemies.</summary>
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

    /// <summary>All living enemies.</summary>
    public EntitiesFilter Crowd { get; }

    public float Front => Tower.GetComponent<BodyBoundsProviderComponent>().Get.Bounds.Max.X;

    public static Entity Gun => StartedGame.Single<HeroTagComponent>().Owner.GetComponent<CurrentWeaponComponent>().Weapon.Entity!;

    private static FieldInfoComponent Field => StartedGame.Single<FieldInfoComponent>();

    /// <summary>Sends an enemy from the right, on a random line of the road.</summary>
    public Entity Send(string template = "SatyrContainer")
    {
        var kind = Game.Engine.Assets.Get<ActorContainer>(template).GetComponent<SpawnPointTypeComponent>()!;
        return Send(template, Field.GetRandomSpawnPosition(kind.Id), 8.5f, 0);
    }

    /// <summary>Puts an enemy at this distance from the tower's front and this height above the road, always on the same line.</summary>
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

    /// <summary>Adds a block with this gun to the tower.</summary>
    public Entity Mount(string gun, int level = 1)
    {
        var assets = Game.Engine.Assets;
        var block = Tower.AddBlock(assets.Get<ActorContainer>("TowerBlock"), level: 1).Result!;
        return block.MountWeapon(assets.Get<ActorContainer>(gun), level).Result!;
    }

    public static void SilenceGuns() => Gun.Command(new ForceStopAICommand());

    public static void FireAtWill() => Gun.Command(new ForceStartAICommand());

    public void Seconds(float seconds) => Game.Frames((int)(seconds * 60));

    public static void Kill(Entity enemy) => enemy.Command(new DamageCommand<float> { DamageValue = 1000000 });

    /// <summary>The height above the road that the heap of standing enemies reaches.</summary>
    public float Height => Crowd.ToArray().Where(Stands).Max(unit => HeightOf(unit) + Body(unit).Size.Y);

    /// <summary>The height of the unit's feet above the road.</summary>
    public static float HeightOf(Entity unit) => unit.GetPosition().Y - Field.GetGroundY(LineOf(unit));

    /// <summary>A message for each enemy that overlaps another one or the tower, or stands on nothing.</summary>
    public IEnumerable<string> Misplaced()
    {
        foreach (var unit in Crowd.ToArray().Where(Stands))
        {
            var body = Body(unit);
            var others = Crowd.ToArray().Where(other => other != unit && LineOf(other) == LineOf(unit) && Stands(other)).Select(Body)
                // Enemies of different sizes may pass through each other.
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
