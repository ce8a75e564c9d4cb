using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>The actor of a widget or window. Its callbacks come before those of other actors.</summary>
[ScriptOrder(-500)]
public class UIActor : Actor;
