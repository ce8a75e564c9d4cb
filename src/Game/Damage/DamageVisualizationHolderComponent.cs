using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Damage", "GameLogic", "The colour of each type of damage, and the icon of each reaction to it")]
public sealed class DamageVisualizationHolderComponent : BaseComponent
{
    public List<DamageTypeVisualContainer> DamageTypeVisuals = [];
    public List<DamageReactionContainer> DamageReactionVisuals = [];

    /// <summary>White and false for a type of damage without a colour of its own.</summary>
    public bool TryGetDamageTypeColor(int typeID, out Colour colour)
    {
        foreach (var visual in DamageTypeVisuals)
        {
            if (visual.Type.Id != typeID)
                continue;

            colour = visual.TextColor;
            return true;
        }

        colour = Colour.White;
        return false;
    }

    public bool TryGetDamageReactionIcon(DamageReactionType reactionType, [NotNullWhen(true)] out Sprite? icon)
    {
        icon = null;
        foreach (var visual in DamageReactionVisuals)
        {
            if (visual.ReactionType != reactionType)
                continue;

            icon = visual.Icon;
            return true;
        }

        return false;
    }
}

public struct DamageTypeVisualContainer
{
    public DamageIdentifier Type;
    public Colour TextColor;
}

public struct DamageReactionContainer
{
    public DamageReactionType ReactionType;
    public Sprite Icon;
}

[Documentation("Abilities", "Stats", "Seconds after a hit that shows a damage number in which further ones show none; without this every hit does")]
public sealed class ShowDamageCooldownComponent : BaseComponent
{
    public float Cooldown = 0.7f;
}
