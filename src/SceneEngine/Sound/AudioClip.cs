namespace SceneEngine;

/// <summary>A sound that an audio source can play.</summary>
public sealed class AudioClip : Asset;
