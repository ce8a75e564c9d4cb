using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Tag", "The groups that are shown and hidden together with this window")]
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
