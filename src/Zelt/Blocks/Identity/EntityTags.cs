using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tag", "GameLogic", "The entity that carries the rules of the game")]
public sealed class GameLogicTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Player", "The entity that carries what the player owns")]
public sealed class PlayerTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Application", "Tag", "The program is ending: views are no longer returned to their pools")]
public sealed class OnApplicationQuitTagComponent : BaseComponent, IWorldSingleComponent;

[Documentation("Tag", "Containers", "Marks a template to leave out when all templates of one kind are collected; no code reads it")]
public sealed class IgnoreReferenceContainerTagComponent : BaseComponent;

public interface IItemTagComponent;

[BluePrint]
public sealed class ItemTagComponent : BaseComponent, IItemTagComponent;

[Documentation("Tag", "NPC", "A character that the player does not control")]
public sealed class NPCTagComponent : BaseComponent;

public sealed class NetworkEntityTagComponent : BaseComponent;

[Documentation("Tag", "Rewards", "A reward")]
public sealed class RewardTagComponent : BaseComponent;
