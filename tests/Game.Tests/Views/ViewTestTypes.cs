using SceneEngine;
using ZeltFramework.Core;

namespace Game.Tests.Views;

/// <summary>Writes down when the entity's view comes and goes.</summary>
public sealed class MirrorComponent : BaseComponent, IInitAfterView
{
    [NonSerialized] public readonly List<string> Seen = [];

    public void InitAfterView() => Seen.Add("view");

    public void Reset() => Seen.Add("none");
}

/// <summary>Knows whether it was ever seen.</summary>
public sealed class GlimpseScript : Script
{
    public bool WasSeen { get; private set; }

    protected override void OnEnable() => WasSeen = true;
}
