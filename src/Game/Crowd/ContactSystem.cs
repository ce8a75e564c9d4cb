/*
 * Moves a column down by one place. On UpdateAboveContactCommand a unit hands its own old
 * neighbours to the unit above, with itself as support, then takes those from the command, so the
 * change climbs to the top. For B with C on it, C gets B's old neighbours.
 */
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Character", "Keeps the contacts right when a column of units moves down: each takes over the neighbours of the one below it")]
public sealed class ContactSystem : BaseSystem, IReactCommand<UpdateAboveContactCommand>
{
    [Required] public ContactInfoComponent ContactInfoComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(UpdateAboveContactCommand command)
    {
        var (above, left, right) = (ContactInfoComponent.Above, ContactInfoComponent.Left, ContactInfoComponent.Right);
        if (above.IsAliveAndNotDead())
        {
            above.Entity!.Command(new UpdateAboveContactCommand { Under = Owner.GetAliveEntity(), Right = right, Left = left });
        }
        else
        {
            // Nobody takes over the top unit's old place, so its former neighbours would otherwise
            // keep pointing at a unit that has left.
            if (left.IsAliveAndNotDead())
                left.GetContactInfo().Right = default;
            if (right.IsAliveAndNotDead())
                right.GetContactInfo().Left = default;
        }

        ContactInfoComponent.Under = command.Under;
        ContactInfoComponent.Right = command.Right;
        if (command.Right.IsAliveAndNotDead())
            command.Right.GetContactInfo().Left = Owner.GetAliveEntity();

        if (command.Left.IsAliveAndNotDead())
            command.Left.GetContactInfo().Right = Owner.GetAliveEntity();
        ContactInfoComponent.Left = command.Left;
    }
}
