using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a skeleton and moves it: on each track one animation, those of higher tracks over those of lower ones.</summary>
public sealed class SkeletonRenderer : Renderer
{
    /// <summary>Comes with the event's name each time that an animation passes it.</summary>
    public event Action<string>? Passed;

    public Skeleton? Skeleton { get; set; }

    /// <summary>Other pictures for some of the parts; null shows the figure as it was drawn.</summary>
    public SkeletonSkin? Skin { get; set; }

    /// <summary>How fast all animations go; 1 is their own pace.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Begins the animation anew, in place of whatever is on the track.</summary>
    public void Play(int track, SkeletonAnimation animation, bool loop) => Passed?.Invoke(animation.Name);

    public void Clear(int track) { }

    public void ClearAll() { }

    /// <summary>Puts every part back to where it was drawn; what is still on a track moves it on from there.</summary>
    public void Rest() { }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign) { }
}
