using System.Numerics;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The size of an effect's particles for an owner with this visual style.</summary>
public struct VisualStyleToScale
{
    public VisualStyleIdentifier VisualStyle;
    public Vector3 Scale;

    public static bool TryFind(List<VisualStyleToScale> styles, int visualStyleId, out Vector3 scale)
    {
        foreach (var style in styles)
        {
            if (style.VisualStyle.Id != visualStyleId)
                continue;

            scale = style.Scale;
            return true;
        }

        scale = Vector3.One;
        return false;
    }
}
