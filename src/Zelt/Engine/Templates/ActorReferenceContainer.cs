using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <remarks>Where several have a component, the first counts, with all its values.</remarks>
[Documentation("Helpers", "Zelt", "A template that takes over from others whatever it doesn't list itself")]
public sealed class ActorReferenceContainer : ActorContainer
{
    private readonly List<ActorContainer> references = [];

    public IReadOnlyList<ActorContainer> References => references;

    /// <inheritdoc/>
    public override void Init(Entity entity, bool pure = false)
    {
        AddEntries(entity, pure);
        entity.GetOrAddComponent<ActorContainerID>().ID = CachedName;
    }

    protected override void Filled(AssetFile file) => references.ForEach(TakeOver);

    private protected override bool ReadField(DocumentValue field)
    {
        if (field.Name != "references")
            return base.ReadField(field);

        foreach (var entry in field.Items())
        {
            if (entry.Read<ActorContainer>() is not { } reference)
                continue;

            entry.Needs(reference);
            references.Add(reference);
        }

        return true;
    }
}
