using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

[Documentation("Zelt", "Containers", "Applies the first template whose predicates hold for the entity, and then its own entries")]
[Documentation("Zelt", "Containers", "The container's own entries win over those of the template")]
public sealed class ConditionalContainer : ActorContainer
{
    public ConditionsAndContainer[] ConditionsAndContainers { get; private set; } = [];

    /// <inheritdoc/>
    public override void Init(Entity entity, bool pure = false)
    {
        foreach (var pair in ConditionsAndContainers)
        {
            if (!PredicateBluePrint.AreReady(pair.Predicates ?? [], entity))
                continue;

            pair.Container.Init(entity, pure);
            break;
        }

        base.Init(entity, pure);
    }

    private protected override bool ReadField(DocumentValue field)
    {
        if (field.Name != nameof(ConditionsAndContainers))
            return base.ReadField(field);

        IsPart = true;
        ConditionsAndContainers = field.Read<ConditionsAndContainer[]>() ?? [];
        foreach (var pair in ConditionsAndContainers)
        {
            // Null after a mistake that was reported already.
            if (pair.Container is not { } container)
                continue;

            container.IsPart = true;
            field.Needs(container);
        }

        return true;
    }
}

public struct ConditionsAndContainer
{
    public PredicateBluePrint[] Predicates;
    public EntityContainer Container;
}
