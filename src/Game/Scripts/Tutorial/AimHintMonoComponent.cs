using SceneEngine;

namespace Components;

/// <summary>Shows how to aim.</summary>
public sealed class AimHintMonoComponent : Script;
