using ZeltFramework.Core;

namespace ZeltFramework.Engine;

[Documentation("Helpers", "Zelt",
    "A template that also takes the components and systems of referenced templates, unless it lists them itself")]
public sealed class ActorReferenceContainer : ReferenceContainerBase<ActorContainer>;
