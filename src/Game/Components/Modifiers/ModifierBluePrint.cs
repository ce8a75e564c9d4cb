using Components;
using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>The asset that holds one modifier. Everybody who asks gets that very one.</summary>
public abstract class ModifierBluePrintBase : ModifierIdentifier
{
    public abstract IModifier GetModifier();
}

public abstract class ModifierBluePrint<T> : ModifierBluePrintBase where T : IModifier, new()
{
    [Stored] private T modifier = new();

    public override IModifier GetModifier() => modifier;

    /// <summary>The modifier as a U, or none when it is no such one.</summary>
    public U? GetModifierWithCast<U>() where U : IModifier => modifier is U typed ? typed : default;

    // The asset is an identifier itself: its own name is the modifier's kind.
    protected override void Filled(AssetFile file) => modifier.ModifierID = Id;
}

public sealed class FloatModifierBluePrint : ModifierBluePrint<EngineFloatModifier>;
