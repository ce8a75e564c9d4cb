using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;

namespace Components;

/// <summary>Modifiers for several kinds of values that an entity receives or passes on.</summary>
public abstract class OutModifiersFloatHolderComponent : BaseComponent, IOutCompositeModifier<float>
{
    private readonly Dictionary<int, OutModifiersContainer<IModifier<float>, float>> outModifiers = [];

    /// <summary>A value without modifiers is not changed.</summary>
    public virtual void Calculate(int key, ref float value)
    {
        if (outModifiers.TryGetValue(key, out var container))
            container.GetCalculatedValue(ref value);
    }

    public virtual void AddModifier(int key, Guid owner, IModifier<float> modifier)
    {
        outModifiers.AddOrGet(key, out var container);
        container.AddModifier(owner, modifier);
    }

    public virtual void AddUniqueModifier(int key, Guid owner, IModifier<float> modifier)
    {
        outModifiers.AddOrGet(key, out var container);
        container.AddUniqueModifier(owner, modifier);
    }

    public virtual void RemoveModifier(int key, Guid owner, IModifier<float> modifier)
    {
        if (outModifiers.TryGetValue(key, out var container))
            container.RemoveModifier(owner, modifier);
    }

    public virtual void Reset()
    {
        foreach (var container in outModifiers.Values)
            container.Reset();
    }
}
