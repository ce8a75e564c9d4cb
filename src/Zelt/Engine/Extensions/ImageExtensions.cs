using SceneEngine;

namespace Helpers;

public static class ImageExtensions
{
    public static void SetAlpha(this Image image, float alpha) => image.Alpha = alpha;
}
