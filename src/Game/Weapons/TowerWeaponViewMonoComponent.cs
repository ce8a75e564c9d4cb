using SceneEngine;

namespace Components;

/// <summary>
/// All pictures of a weapon on a tower block, so that they come to the front together. A weapon that aims steeply lies over its neighbours, or
/// they would hide its muzzle.
/// </summary>
public sealed class TowerWeaponViewMonoComponent : Script
{
    /// <summary>The steepness from which on a weapon has to lie over its neighbours.</summary>
    private const float Steep = 0.25f;

    [Stored] private RendererAndOffset[] renderers = [];

    private (int Layer, int Order)[] defaultSortingSettings = [];
    private bool isOverNeighbours;

    public void SetSortingLayer(int layer, int order)
    {
        isOverNeighbours = false;
        foreach (var entry in renderers)
            Sort(entry.Renderer, layer, order + entry.SortingOrderOffset);
    }

    /// <summary>Puts the pictures back to the layers that they had at the start.</summary>
    public void ResetToDefault()
    {
        isOverNeighbours = false;
        for (var i = 0; i < renderers.Length; i++)
            Sort(renderers[i].Renderer, defaultSortingSettings[i].Layer, defaultSortingSettings[i].Order);
    }

    protected override void Awake() =>
        defaultSortingSettings = Array.ConvertAll(renderers, static entry => (entry.Renderer.SortingLayer, entry.Renderer.SortingOrder));

    protected override void LateUpdate() => LieOverNeighbours(Host.Parent?.Get<WeaponRotatorMonoComponent>() is { Steepness: > Steep });

    protected override void OnDisable() => LieOverNeighbours(false);

    private void LieOverNeighbours(bool enable)
    {
        if (isOverNeighbours == enable)
            return;

        isOverNeighbours = enable;
        foreach (var entry in renderers)
            entry.Renderer.SortingOrder += enable ? 1 : -1;
    }

    private static void Sort(Renderer renderer, int layer, int order)
    {
        renderer.SortingLayer = layer;
        renderer.SortingOrder = order;
    }
}

public struct RendererAndOffset
{
    public Renderer Renderer;
    public int SortingOrderOffset;
}
