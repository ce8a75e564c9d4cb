using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Where a widget that belongs to the entity has its place.</summary>
public sealed class UIPointMonoComponent : Script
{
    [Stored] private UIPointIdentifier identifier = null!;

    public int Id => identifier.Id;
}
