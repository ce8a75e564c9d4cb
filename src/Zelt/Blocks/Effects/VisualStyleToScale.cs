using System.Numerics;
using ZeltFramework.Engine;

namespace Components;

/// <summary>How large the particles of an effect are when its owner looks like that.</summary>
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
