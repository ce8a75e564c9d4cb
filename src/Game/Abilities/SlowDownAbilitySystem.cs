using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Slows the target down until the ability is switched off")]
public sealed class SlowDownAbilitySystem : BaseAbilitySystem
{
    [Required] public SlowDownConfigComponent SlowDownConfigComponent = null!;

    // Not the template's modifier: it is shared, so several enemies together would slow the target down only once.
    private DefaultFloatModifier? modifier;

    public override void InitSystem()
    {
    }

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (!target.IsAlive() || (enable && !Owner.IsAliveAndNotDead()))
            return;

        modifier ??= MakeModifier();
        var (id, guid) = (SlowDownConfigComponent.StatusIdentifier, modifier.ModifierGuid);
        if (enable)
            target.Command(new AddCounterModifierCommand<float> { Id = id, Owner = guid, Modifier = modifier, IsUnique = SlowDownConfigComponent.IsUnique });
        else
            target.Command(new RemoveCounterModifierCommand<float> { Id = id, Owner = guid, Modifier = modifier });
    }

    private DefaultFloatModifier MakeModifier()
    {
        var model = SlowDownConfigComponent.FloatModifier;
        return new()
        {
            GetValue = model.GetValue,
            GetCalculationType = model.GetCalculationType,
            GetModifierType = model.GetModifierType,
            ModifierID = model.ModifierID,
            ModifierGuid = OwnerOrAbility.GUID,
        };
    }
}
