using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Tag", "The groups that the window belongs to. All windows of a group are shown or hidden together.")]
public sealed class UIGroupTagComponent : BaseComponent
{
    public UIGroupIdentifier[] Groups = [];

    public bool IsHaveGroupIndex(int index)
    {
        foreach (var group in Groups)
        {
            if (group.Id == index)
                return true;
        }

        return false;
    }
}
