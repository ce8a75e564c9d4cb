namespace Components;

/// <summary>Marks what the player keeps from game to game.</summary>
public interface ISavebleComponent;
