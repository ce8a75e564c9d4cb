namespace Strategies;

/// <summary>A behaviour graph, shared by all entities that run it.</summary>
public class Strategy;
