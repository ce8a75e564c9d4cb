using System.Numerics;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Where the player drops a block to sell it. While he holds one it shows what that brings.</summary>
public sealed class SellButtonMonoComponent : Script
{
    [Stored] private VisualStyleConfig[] visualStyleConfigs = [];
    [Stored] private Label costText = null!;
    [Stored] private CanvasRect rectTransform = null!;

    /// <summary>Grows while a block could be dropped.</summary>
    [Stored] private SceneObject bin = null!;

    /// <summary>Comes from the pool and goes back by itself.</summary>
    [Stored] private ObjectTemplate sale = null!;

    private bool isUnderPointer;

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

    public void ShowSale() =>
        Engine.MainThread.Forget(EntityManager.GetSingleSystem<PoolingSystem>()!.GetViewFromPool(sale, Bounds.Center));

    public Vector3 GetWorldPoint(Vector2 screenPoint) =>
        new(EntityManager.GetSingleComponent<CameraComponent>()!.Camera.ScreenToWorld(screenPoint), 0);

    protected override void Update()
    {
        if (rectTransform.Contains(Engine.Input.Pointer) == isUnderPointer)
            return;

        isUnderPointer = !isUnderPointer;
        bin.TweenScale(isUnderPointer ? 1.25f : 1, 0.12f).Eased(Ease.OutBack);
    }
}

public struct VisualStyleConfig
{
    public IdentifierContainer Identifier;
    public Graphic StateHolder;
}
