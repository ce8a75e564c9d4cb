using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

public sealed class AbilityTypeIdentifier : IdentifierContainer;
public sealed class ActionIdentifier : IdentifierContainer;
public sealed class AdditionalAbilityIdentifier : IdentifierContainer;
public sealed class AdditionalCanvasIdentifier : IdentifierContainer;
public sealed class AnimationEventIdentifier : IdentifierContainer;
public sealed class AnimationIdentifier : IdentifierContainer;
public sealed class AnimatorParameterIdentifier : IdentifierContainer;

[Documentation("Animation", "State", "Names a state of an animator")]
public sealed class AnimatorStateIdentifier : IdentifierContainer;
public sealed class CounterIdentifierContainer : IdentifierContainer;
public sealed class FXIdentifier : IdentifierContainer;
public sealed class GameStateIdentifier : IdentifierContainer;
public sealed class InputIdentifier : IdentifierContainer;
public sealed class MenuSectionIdentifier : IdentifierContainer;
public sealed class ScenarioAnimationIdentifier : IdentifierContainer;

[Documentation("Strategy", "Zelt", "Names a behaviour graph")]
public sealed class StrategyIdentifier : IdentifierContainer;
public sealed class TimerIdentifier : IdentifierContainer;
public sealed class UIAccessIdentifier : IdentifierContainer;
public sealed class UIGroupIdentifier : IdentifierContainer;
public sealed class UIIdentifier : IdentifierContainer;
public sealed class UIPointIdentifier : IdentifierContainer;
public sealed class VisualStyleIdentifier : IdentifierContainer;

/// <summary>The name of a physics layer.</summary>
public sealed class LayerIdentifier : IdentifierContainer
{
    /// <summary>The layer's index in the scene engine; -1 when there is no layer with this name.</summary>
    public int LayerID => Array.IndexOf(GameEngine.Current.Assets.Settings.PhysicsLayers, Name);
}

/// <summary>The name of a modifier. Modifier blueprints are such identifiers too.</summary>
public class ModifierIdentifier : IdentifierContainer;
