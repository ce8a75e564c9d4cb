namespace SceneEngine;

/// <summary>How a movement gains and loses speed. "In" starts slowly, "Out" ends slowly.</summary>
public enum Ease
{
    /// <summary>As <see cref="OutQuad"/>.</summary>
    Unset,
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,

    /// <summary>There, back, and there again. The others do it ever more, or ever less.</summary>
    Flash,
    InFlash, OutFlash, InOutFlash,
}
