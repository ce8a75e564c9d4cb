namespace ZeltFramework.Engine;

/// <summary>A template for entities that may have an actor.</summary>
public class ActorContainer : EntityContainer;
