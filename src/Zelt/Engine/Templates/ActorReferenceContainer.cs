using ZeltFramework.Core;

namespace ZeltFramework.Engine;

[Documentation("Helpers", "Zelt", "A template that takes over from others whatever it doesn't list itself")]
public sealed class ActorReferenceContainer : ReferenceContainerBase<ActorContainer>;
