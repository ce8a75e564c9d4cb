using ZeltFramework.Core;

namespace Components;

/// <summary>The entity that carries the rules of the game.</summary>
public sealed class GameLogicTagComponent : BaseComponent, IWorldSingleComponent;

/// <summary>The entity that carries what the player owns.</summary>
public sealed class PlayerTagComponent : BaseComponent, IWorldSingleComponent;

/// <summary>The program is about to end: nothing goes back to a pool any more.</summary>
public sealed class OnApplicationQuitTagComponent : BaseComponent, IWorldSingleComponent;

/// <summary>A template that isn't meant when all templates of some kind are gathered.</summary>
public sealed class IgnoreReferenceContainerTagComponent : BaseComponent;

public interface IItemTagComponent;

public sealed class ItemTagComponent : BaseComponent, IItemTagComponent;

public sealed class NPCTagComponent : BaseComponent;

public sealed class NetworkEntityTagComponent : BaseComponent;

public sealed class RewardTagComponent : BaseComponent;
