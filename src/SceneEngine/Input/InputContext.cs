namespace SceneEngine;

/// <summary>What an input action tells when it starts, is performed or ends.</summary>
public sealed class InputContext;
