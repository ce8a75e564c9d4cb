using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Visual", "Shows the picture of the entity's level")]
public sealed class VisualSystem : ViewPartSystem<ViewSpriteRendererMonoComponent>, IReactCommand<UpdateVisualToLevelCommand>
{
    [Required] public VisualsHolderComponent VisualsHolderComponent = null!;

    public void CommandReact(UpdateVisualToLevelCommand command)
    {
        if (part is not null && VisualsHolderComponent.TryGetSpriteForLevel(command.Level, out var sprite))
            part.SpriteRenderer.Sprite = sprite;
    }
}
