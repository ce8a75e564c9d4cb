namespace Systems;

/// <summary>For what a window has anyway.</summary>
public sealed class TutorialObjectSelectionSystem : TutorialSelectionSystem;
