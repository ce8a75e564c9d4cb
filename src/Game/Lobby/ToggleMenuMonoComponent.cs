using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The tabs of the lobby's sections.</summary>
public sealed class ToggleMenuMonoComponent : Script
{
    [Stored] private ToggleMenuButtonMonoComponent[] toggleMenuButtons = [];

    /// <summary>The player has clicked the tab of this section. The listener has to select it.</summary>
    public event Action<int>? SectionSelected;

    public void LockSection(int sectionId)
    {
        foreach (var button in toggleMenuButtons)
        {
            if (button.Id != sectionId)
                continue;

            button.SetVisualStyle(VisualStyleIdentifierMap.Locked);
            button.SetState(MenuButtonState.Locked);
        }
    }

    public void SelectSection(int sectionId)
    {
        foreach (var button in toggleMenuButtons)
        {
            if (button.Id == sectionId)
                button.SetVisualStyle(VisualStyleIdentifierMap.Active);
            else if (button.State != MenuButtonState.Locked)
                button.SetVisualStyle(VisualStyleIdentifierMap.NotActive);
        }
    }

    protected override void OnEnable()
    {
        foreach (var button in toggleMenuButtons)
            button.Clicked += Select;
    }

    protected override void OnDisable()
    {
        foreach (var button in toggleMenuButtons)
            button.Clicked -= Select;
    }

    private void Select(int sectionId) => SectionSelected?.Invoke(sectionId);
}
