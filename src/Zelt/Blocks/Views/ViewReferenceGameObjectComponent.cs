using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A separate view that is put below the entity's scene object.</summary>
[BluePrint]
public sealed class ViewReferenceGameObjectComponent : BaseComponent
{
    public ObjectTemplate ViewReference = null!;
}
