using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Marks where a widget that belongs to the entity is placed.</summary>
public sealed class UIPointMonoComponent : Script
{
    [Stored] private UIPointIdentifier identifier = null!;

    public int Id => identifier.Id;
}
