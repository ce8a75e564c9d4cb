using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>A location belongs to everybody: a battle plays its own copy.</remarks>
[Documentation("Location", "Config", "Config of location, contains info about spawn of monsters")]
public sealed class LocationConfigBluePrint : Asset
{
    public int Priority;

    /// <summary>Must be there; <see cref="Filled"/> has its own word for it.</summary>
    [AllowNull, Carrying(typeof(Actor))] public ObjectTemplate ParallaxView = null;

    /// <summary>One of the location's drawings, which lie in a folder of their own.</summary>
    public Sprite? Backdrop;

    public Sprite? ColorIcon;
    public Sprite? BWIcon;
    public Sprite? ParticleIcon;
    public string LocationName = "";
    public TypeToEnemy[] TypeToEnemyMap = [];

    /// <summary>In the order of the road.</summary>
    public StageContainer[] Stages = [];

    public float TotalLength => GetTotalLength();

    public float GetTotalLength() => Stages.Sum(stage => stage.Length);

    /// <inheritdoc cref="LocationConfigContainer.GetStageByDistance"/>
    public StageContainer GetStageByDistance(float distance) => AsContainer().GetStageByDistance(distance);

    public bool TryGetStageByIndex(int index, out StageContainer stage) => AsContainer().TryGetStageByIndex(index, out stage);

    public bool TryGetEnemyActorContainerByType(int type, out ActorContainer? enemy) =>
        AsContainer().TryGetEnemyActorContainerByType(type, out enemy);

    /// <summary>The location to play, with stages of its own that may be changed.</summary>
    public LocationConfigContainer GetContainer() => AsContainer() with { Stages = [.. Stages] };

    protected override void Filled(AssetFile file)
    {
        if (file.Assets.HasMistakes(Address))
            return;

        if (ParallaxView is null)
            file.Fail("we dont have AssetReference for location " + Name);
        if (Stages.Length == 0)
            file.Fail("we dont have stages for location " + Name);
        else if (LocationSpawnContainer.MistakeOf(Stages[0].SpawnInterval) is { } mistake)
            file.Fail(mistake, "Stages[0]");

        for (var i = 1; i < Stages.Length; i++)
            Stages[i].GoOnFrom(Stages[i - 1]);
    }

    private LocationConfigContainer AsContainer() => new()
    {
        Priority = Priority,
        TotalLength = TotalLength,
        TypeToEnemyMap = TypeToEnemyMap,
        Stages = Stages,
        ParallaxView = ParallaxView,
    };
}
