using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Loading a new location ends all cooldowns.</remarks>
[Documentation("Abilities", "Stats", "Counts down every cooldown that was reported to the world, and tells the entity when it is over")]
public sealed class CooldownGlobalSystem : BaseSystem, ILateUpdatable, IReactGlobalCommand<LocationLoadFinishedCommand>,
    IReactGlobalCommand<AddComponentReactGlobalCommand<OnCooldownTagComponent>>,
    IReactGlobalCommand<RemoveComponentReactGlobalCommand<OnCooldownTagComponent>>
{
    private readonly ZeltList<OnCooldownTagComponent> cooldowns = new(8);
    private readonly Queue<OnCooldownTagComponent> toRemove = new(8);

    public override void InitSystem()
    {
    }

    public void UpdateLateLocal()
    {
        var delta = GameEngine.Current.Clock.Delta;
        for (var i = 0; i < cooldowns.Count; i++)
        {
            var cooldown = cooldowns[i];
            if (!cooldown.IsAlive())
                cooldowns.RemoveAtSwap(i--);
            else if ((cooldown.Cooldown -= delta) <= 0)
                toRemove.Enqueue(cooldown);
        }

        while (toRemove.TryDequeue(out var ended))
        {
            // The end of another cooldown may have disposed the entity.
            if (!ended.IsAlive())
                continue;

            ended.Owner.RemoveComponent(ended);
            ended.RemoveComponentReactGlobal();
            ended.RemoveComponentReactLocal();
        }
    }

    public void CommandGlobalReact(AddComponentReactGlobalCommand<OnCooldownTagComponent> command)
    {
        var cooldown = command.Value;
        if (cooldown.Owner.ContainsMask<AbilityTagComponent>())
        {
            Owner.World.Command(new AbilityOnCooldownCommand
            {
                CurrentCooldown = cooldown.Cooldown,
                AbilityIndex = cooldown.Owner.GetContainerIndex(),
            });
        }

        if (!cooldowns.Contains(cooldown))
            cooldowns.Add(cooldown);
    }

    public void CommandGlobalReact(RemoveComponentReactGlobalCommand<OnCooldownTagComponent> command) => cooldowns.RemoveSwap(command.Value);

    public void CommandGlobalReact(LocationLoadFinishedCommand command)
    {
        foreach (var cooldown in cooldowns)
            cooldown.Cooldown = 0;
    }
}
