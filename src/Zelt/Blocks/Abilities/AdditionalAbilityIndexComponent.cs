using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Abilities", "On an ability: additional identifiers by which its owner finds it")]
[Feature("Additional Ability")]
public sealed class AdditionalAbilityIndexComponent : BaseComponent
{
    [Stored] private AdditionalAbilityIdentifier[] additionalAbilityIdentifiers = [];

    [NonSerialized] public List<int> AdditionalIndeces = [];

    public override void Init()
    {
        foreach (var identifier in additionalAbilityIdentifiers)
            AdditionalIndeces.Add(identifier.Id);
    }
}
