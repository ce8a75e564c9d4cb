using System.Numerics;

namespace SceneEngine;

public sealed class BoxCollider2D : SizedCollider2D
{
    private protected override void Place(Outline outline, in Matrix4x4 toWorld) => outline.PlaceBox(Offset, Size, toWorld);
}
