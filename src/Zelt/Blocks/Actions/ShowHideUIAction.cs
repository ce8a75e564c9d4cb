using Commands;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("UI", "Visual", "Shows or hides a window")]
public sealed class ShowHideUIAction : IAction
{
    public UIIdentifier UIIdentifier = null!;

    /// <summary>Opens another window even when one of this type is open.</summary>
    public bool IsMultyple;

    public bool Show = true;

    public void Action(Entity entity)
    {
        if (Show)
            entity.World.Command(new ShowUICommand { UIViewType = UIIdentifier.Id, MultyView = IsMultyple });
        else
            entity.World.Command(new HideUICommand { UIViewType = UIIdentifier.Id });
    }
}
