using Components;
using ZeltFramework.Core;

namespace Systems;

public static class CooldownExtensions
{
    /// <summary>From now on the entity waits so many seconds, whatever was left of an earlier wait.</summary>
    public static void StartCooldown(this Entity entity, float seconds)
    {
        var isWaiting = entity.TryGetComponent(out OnCooldownTagComponent? cooldown);
        cooldown ??= entity.AddComponent<OnCooldownTagComponent>();
        cooldown.Cooldown = seconds;
        if (!isWaiting)
            cooldown.AddComponentReactGlobal();
    }
}
