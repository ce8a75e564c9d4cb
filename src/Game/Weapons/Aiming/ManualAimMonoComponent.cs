using SceneEngine;

namespace Components;

/// <summary>Shows where a gun would shoot, as long as the player aims.</summary>
public sealed class ManualAimMonoComponent : Script;
