using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A view of its own that is hung under the entity's scene object.</summary>
public sealed class ViewReferenceGameObjectComponent : BaseComponent
{
    public ObjectTemplate ViewReference = null!;
}
