using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The heart of a <see cref="Torrent"/>, which shines before those who burn in it.</summary>
public sealed class TorrentHeart : Renderer
{
    [Stored] private Torrent torrent = null!;

    public override Bounds Bounds => torrent.Bounds;

    public override void Paint(IPainter painter, in Matrix3x2 toDesign) => torrent.PaintHeart(painter, toDesign);
}
