using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Hides its window when the player presses its Close button")]
public sealed class CloseButtonSystem : BaseSystem, IAfterEntityInit
{
    private static readonly int Close = IndexGenerator.GenerateIndex("Close");

    [Required] public UIAccessProviderComponent UIAccessProviderComponent = null!;

    public override void InitSystem()
    {
    }

    public void AfterEntityInit()
    {
        if (UIAccessProviderComponent.Get?.GetButton(Close) is { } button)
            button.Clicked += () => Owner.Command(new HideUICommand());
        else
            ZeltDebug.LogWarning($"{Owner} has no button to close it");
    }
}
