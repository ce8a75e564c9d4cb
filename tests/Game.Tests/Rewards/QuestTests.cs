using Components;
using Game.Tests.Content;
using Game.Tests.Start;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Game.Tests.Economy;

public sealed class QuestTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("quest-");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void A_quest_is_made_of_documents_alone()
    {
        Write("quests/Riches.json", """
            { "QuestStages": [{ "QuestsGroups": [{ "QuestDatas": [
              { "QuestDataInfo": { "QuestContainerIndex": "Rich" }, "QuestContainer": "Rich" }] }] }] }
            """);
        Write("entities/Rich.json", """
            { "components": {
                "QuestTagComponent": {},
                "QuestInfoComponent": { "QuestDataInfo": { "QuestContainerIndex": "Rich" } },
                "PredicatesComponent": { "predicatesBP": [{ "type": "PlayerHasEnoughGoldValuePredicate", "value": 1000 }] },
                "RewardsLocalHolderComponent": { "Rewards": ["Chest"] } },
              "systems": ["QuestForceCompleteAndRewardSystem"] }
            """);
        Write("entities/Chest.json", """
            { "components": { "ResourceDropRewardComponent": { "RewardDrops": [
                { "CounterIdentifierContainer": "Gold", "DrawRuleIdentifier": "DrawFromSceneToUI", "Amount": 50 }] } },
              "systems": ["ResourceDropRewardSystem"] }
            """);
        using var game = new StartedGame(AssetCatalogue.Load([ContentTests.PathOf(""), folder.FullName], GameContent.Rules()));
        game.Frames(1).Enter(GameStateIdentifierMap.LoadLocationState, 5);
        var manager = EntityManager.Default.Entities.First(entity => entity.ContainsMask<QuestsHolderComponent>());
        manager.GetComponent<QuestsHolderComponent>().ChangeQuests(game.Engine.Assets.Get<QuestsHolderBluePrint>("Riches"));

        Assert.Equal((999, 1), LobbyWith(gold: 999));
        Assert.Equal((1050, 0), LobbyWith(gold: 1000));
        Assert.Equal((1000, 0), LobbyWith(gold: 1000));
        Assert.Empty(game.Complaints);

        (int Gold, int Quests) LobbyWith(int gold)
        {
            var purse = StartedGame.Single<PlayerGoldComponent>();
            purse.SetValue(gold);
            game.Enter(GameStateIdentifierMap.LoadLobbyState, 30);
            return (purse.Value, manager.GetComponent<QuestsStateComponent>().ActiveQuests.Count);
        }
    }

    private void Write(string path, string document)
    {
        var file = Path.Combine(folder.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, document);
    }
}
