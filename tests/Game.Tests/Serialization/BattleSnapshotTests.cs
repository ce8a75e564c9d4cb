using Game.Tests.Content;
using Game.Tests.Start;
using MessagePack;
using ZeltFramework.Core;

namespace Game.Tests.Serialization;

public class BattleSnapshotTests
{
    [Fact]
    public void Whoever_lives_in_a_battle_is_the_same_in_another_world()
    {
        using var game = new StartedGame(ContentTests.Load());
        game.Frames(1).Enter(GameStateIdentifierMap.LoadLocationState).Until(GameStateIdentifierMap.BattleState).Frames(600);
        var living = EntityManager.Default.Entities.Where(entity => entity is { IsInited: true, IsAlive: true }).ToList();
        Assert.True(living.Count > 50, $"only {living.Count} live");

        var other = EntityManager.AddWorld();
        foreach (var entity in living)
        {
            var bytes = Bytes(entity);
            var copy = EntitySerializeExtentions.GetEntityFromResolver(MessagePackSerializer.Deserialize<EntityResolver>(bytes), other.Index);
            Assert.Equal(MessagePackSerializer.ConvertToJson(bytes), MessagePackSerializer.ConvertToJson(Bytes(copy)));
        }
    }

    private static byte[] Bytes(Entity entity) => MessagePackSerializer.Serialize(EntityResolver.GetEntityResolver(entity));
}
