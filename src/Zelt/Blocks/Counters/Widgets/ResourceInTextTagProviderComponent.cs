using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tag", "Provider", "For each resource, the tag that stands for its icon within a text")]
public sealed class ResourceInTextTagProviderComponent : BaseComponent
{
    [Stored] private ResourceInTextTag[] resourceInTextTags = [];

    /// <summary>Empty for a resource without an icon.</summary>
    public string GetResourceInTextTag(int counterId) =>
        Array.Find(resourceInTextTags, pair => pair.ResourceCounter.Id == counterId)?.TextTag ?? "";
}

public sealed class ResourceInTextTag
{
    public CounterIdentifierContainer ResourceCounter = null!;
    public string TextTag = "";
}
