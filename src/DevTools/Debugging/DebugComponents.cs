using SceneEngine;
using ZeltFramework.Engine;

namespace DevTools;

// Markers for a view that is being debugged. They do nothing themselves.

public sealed class DamageTester : Script, IHaveActor
{
    public Actor? Actor { get; set; }
}

public sealed class DebugActorDrawer : Script, IHaveActor
{
    public Actor? Actor { get; set; }
}

public sealed class DebugContactsDrawer : Script, IHaveActor
{
    public Actor? Actor { get; set; }
}

public sealed class DebugJumpDrawer : Script, IHaveActor
{
    public Actor? Actor { get; set; }
}

public sealed class DebugFieldInfo : Script;

public sealed class DebugLayerTest : Script;

public sealed class DebugLocationConfig : Script;

public sealed class DebugPosition : Script;
