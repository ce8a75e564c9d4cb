using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A view of its own that is hung under the entity's scene object.</summary>
[BluePrint]
public sealed class ViewReferenceGameObjectComponent : BaseComponent
{
    public ObjectTemplate ViewReference = null!;
}
