using SceneEngine;

namespace Components;

public sealed class GroundForBulletsTagMonoComponent : Script;
