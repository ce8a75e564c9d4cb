using Components;

namespace ZeltFramework.Engine;

public sealed class FloatModifierBluePrint : ModifierBluePrint<EngineFloatModifier>;
