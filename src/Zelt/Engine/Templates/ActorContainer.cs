namespace ZeltFramework.Engine;

/// <summary>A template of entities that an actor may host.</summary>
public class ActorContainer : EntityContainer;
