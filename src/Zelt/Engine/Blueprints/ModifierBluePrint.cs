using Components;
using SceneEngine;

namespace ZeltFramework.Engine;

/// <summary>An asset that contains a modifier, and is also the modifier's identifier.</summary>
public abstract class ModifierBluePrintBase : ModifierIdentifier
{
    public abstract IModifier GetModifier();
}

public abstract class ModifierBluePrint<T> : ModifierBluePrintBase where T : class, IModifier, new()
{
    private readonly T modifier = new();

    public override IModifier GetModifier() => modifier;

    /// <summary>Null when the modifier is not a U.</summary>
    public U? GetModifierWithCast<U>() where U : class, IModifier => modifier as U;

    protected override void Read(DocumentValue document) => document.Fill(modifier);

    protected override void Filled(AssetFile file) => modifier.ModifierID = Id;
}
