using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Battles play a copy of it, which they may change.</remarks>
[Documentation("Location", "Config", "Config of location, contains info about spawn of monsters")]
public sealed class LocationConfigBluePrint : Asset
{
    public int Priority;

    /// <summary>Required. <see cref="Filled"/> reports a missing one, with a message of its own.</summary>
    [AllowNull, Carrying(typeof(Actor))] public ObjectTemplate ParallaxView = null;

    /// <summary>Any drawing from the location's folder: with it, the whole folder is drawn in advance.</summary>
    public Sprite? Backdrop;

    public Sprite? ColorIcon;
    public Sprite? BWIcon;
    public Sprite? ParticleIcon;

    public string LocationName = "";

    /// <summary>The colour of the sea on the map while the player is here.</summary>
    public Colour Sea = new(0x3F, 0xA4, 0xE8);

    public TypeToEnemy[] TypeToEnemyMap = [];

    /// <summary>From the start of the road to its end.</summary>
    public StageContainer[] Stages = [];

    public float TotalLength => GetTotalLength();

    public float GetTotalLength() => Stages.Sum(stage => stage.Length);

    /// <inheritdoc cref="LocationConfigContainer.GetStageByDistance"/>
    public StageContainer GetStageByDistance(float distance) => AsContainer().GetStageByDistance(distance);

    public bool TryGetStageByIndex(int index, out StageContainer stage) => AsContainer().TryGetStageByIndex(index, out stage);

    public bool TryGetEnemyActorContainerByType(int type, out ActorContainer? enemy) =>
        AsContainer().TryGetEnemyActorContainerByType(type, out enemy);

    /// <summary>A copy to play, whose stages may be changed.</summary>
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
