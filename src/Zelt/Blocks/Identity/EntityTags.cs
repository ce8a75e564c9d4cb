using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tag", "GameLogic", "The entity that carries the rules of the game")]
public sealed class GameLogicTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Player", "The entity that carries what the player owns")]
public sealed class PlayerTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Application", "Tag", "The program is about to end: nothing goes back to a pool any more")]
public sealed class OnApplicationQuitTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Containers", "A template that isn't meant when all templates of some kind are gathered")]
public sealed class IgnoreReferenceContainerTagComponent : BaseComponent;

public interface IItemTagComponent;

[BluePrint]
public sealed class ItemTagComponent : BaseComponent, IItemTagComponent;

[Documentation("Tag", "NPC", "Somebody who acts without the player")]
public sealed class NPCTagComponent : BaseComponent;

public sealed class NetworkEntityTagComponent : BaseComponent;

[Documentation("Tag", "Rewards", "A reward")]
public sealed class RewardTagComponent : BaseComponent;
