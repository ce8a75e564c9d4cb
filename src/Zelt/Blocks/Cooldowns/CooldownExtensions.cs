using Components;
using ZeltFramework.Core;

namespace Systems;

public static class CooldownExtensions
{
    /// <summary>Makes the entity wait that many seconds, whatever is left of an earlier cooldown.</summary>
    public static void StartCooldown(this Entity entity, float seconds)
    {
        var isWaiting = entity.TryGetComponent(out OnCooldownTagComponent? cooldown);
        cooldown ??= entity.AddComponent<OnCooldownTagComponent>();
        cooldown.Cooldown = seconds;
        if (!isWaiting)
            cooldown.AddComponentReactGlobal();
    }
}
