using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Where the player drops a block to sell it. While he holds one it shows what that brings.</summary>
public sealed class SellButtonMonoComponent : Script
{
    [Stored] private VisualStyleConfig[] visualStyleConfigs = [];
    [Stored] private Label costText = null!;
    [Stored] private CanvasRect rectTransform = null!;

    /// <summary>The place in the world that the button covers now.</summary>
    public Bounds Bounds => GetBounds();

    public Bounds GetBounds()
    {
        var (bottomLeft, _, topRight, _) = rectTransform.Corners;
        return Bounds.Between(GetWorldPoint(bottomLeft), GetWorldPoint(topRight));
    }

    /// <summary>A style that no config has shows nothing.</summary>
    public void SetVisual(int identifier)
    {
        foreach (var config in visualStyleConfigs)
            config.StateHolder.Host.Active = config.Identifier.Id == identifier;
    }

    public void SetCostText(int cost) => costText.Text = $"{cost}";

    public Vector3 GetWorldPoint(Vector2 screenPoint) =>
        new(EntityManager.GetSingleComponent<CameraComponent>()!.Camera.ScreenToWorld(screenPoint), 0);
}

public struct VisualStyleConfig
{
    public IdentifierContainer Identifier;
    public Graphic StateHolder;
}
