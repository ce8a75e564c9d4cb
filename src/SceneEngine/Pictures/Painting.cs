using System.Numerics;

namespace SceneEngine;

/// <summary>All renderers of the scene, painted from the farthest to the nearest.</summary>
public sealed class Painting(EngineLog log)
{
    private readonly List<Renderer> _renderers = [];
    private Renderer[] _visible = new Renderer[64];
    private (int Layer, int Order, int Age)[] _keys = new (int, int, int)[64];

    internal void Add(Renderer renderer) => _renderers.Add(renderer);
    internal void Sweep() => _renderers.RemoveAll(static renderer => !renderer.Host.Exists);

    public void Paint(IPainter painter, Camera camera)
    {
        if (_visible.Length < _renderers.Count)
        {
            int size = Math.Max(_renderers.Count, _visible.Length * 2);
            _visible = new Renderer[size];
            _keys = new (int, int, int)[size];
        }
        int count = 0;
        foreach (var renderer in _renderers)
        {
            if (!renderer.IsRunning) continue;
            _keys[count] = (renderer.SortingLayer, renderer.SortingOrder, count);
            _visible[count++] = renderer;
        }
        Array.Sort(_keys, _visible, 0, count, Nearness.Instance);
        var toDesign = camera.ToDesign;
        for (int i = 0; i < count; i++)
        {
            try { _visible[i].Paint(painter, toDesign); }
            catch (Exception e) { log.Error($"Paint of {_visible[i]}", e); }
        }
    }

    private sealed class Nearness : IComparer<(int Layer, int Order, int Age)>
    {
        public static readonly Nearness Instance = new();

        public int Compare((int Layer, int Order, int Age) a, (int Layer, int Order, int Age) b) =>
            a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer) : a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Age.CompareTo(b.Age);
    }
}
