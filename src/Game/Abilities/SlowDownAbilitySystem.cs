using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Changes the speed of its target until it is switched off")]
public sealed class SlowDownAbilitySystem : BaseAbilitySystem
{
    [Required] public SlowDownConfigComponent SlowDownConfigComponent = null!;

    // The template's modifier is shared: with it, several enemies together would slow the target down only once.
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
            ModifierGuid = AbilityOwner.Entity!.GUID,
        };
    }
}
