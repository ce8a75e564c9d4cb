namespace SceneEngine;

/// <summary>How a movement gains and loses speed. "In" starts slowly, "Out" ends slowly.</summary>
public enum Ease
{
    /// <summary>The same as <see cref="OutQuad"/>.</summary>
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

    /// <summary>Goes to the end, back to the start and to the end again. InFlash swings further each time, OutFlash less far.</summary>
    Flash,
    InFlash, OutFlash, InOutFlash,
}
