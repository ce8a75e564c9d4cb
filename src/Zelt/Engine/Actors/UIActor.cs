using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>The actor of a widget or window. It wakes and starts before those of the world.</summary>
[ScriptOrder(-500)]
public class UIActor : Actor;
