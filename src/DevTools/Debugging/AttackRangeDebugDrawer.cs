using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace DevTools;

/// <summary>Shows by two arrows how far its actor's attacks reach.</summary>
public sealed class AttackRangeDebugDrawer : Script, IHaveActor
{
    public Colour RangeColor = new(0, 0, 255);

    /// <summary>Units between the actor's middle and the beginning of each arrow.</summary>
    public float Radius = 0.02f;

    [Stored] private float arrowSize = 0.06f;
    [Stored] private float lineSize = 0.02f;

    private (LineRenderer Line, LineRenderer Tip) left, right;

    public Actor? Actor { get; set; }

    protected override void Start() => (left, right) = ((AddLine(), AddLine()), (AddLine(), AddLine()));

    protected override void LateUpdate()
    {
        var range = Actor?.Entity?.GetComponent<AttackRangeComponent>()?.Value ?? 0;
        Draw(left, -Host.Right, range);
        Draw(right, Host.Right, range);
    }

    private void Draw((LineRenderer Line, LineRenderer Tip) arrow, Vector3 way, float range)
    {
        var (line, tip) = arrow;
        line.Enabled = tip.Enabled = range > 0;
        line.From = Host.Position + way * Radius;
        tip.To = Host.Position + way * range;
        tip.From = line.To = tip.To - way * arrowSize;
        line.StartWidth = line.EndWidth = lineSize;
        (tip.StartWidth, tip.EndWidth) = (arrowSize, 0);
    }

    private LineRenderer AddLine() => Engine.Scene.Create("Range", Host).Add(new LineRenderer
    {
        Sprite = Engine.Assets.Get<Sprite>("Plain"),
        Colour = RangeColor,
        SortingLayer = Engine.Assets.Settings.SortingLayers.Length - 1,
    });
}
