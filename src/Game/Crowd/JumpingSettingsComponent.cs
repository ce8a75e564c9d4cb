using ZeltFramework.Core;

namespace Components;

[Documentation("Enemy", "How units jump onto each other. From the road, a unit chooses one of the two jumps at random.")]
public sealed class JumpingSettingsComponent : BaseComponent
{
    /// <summary>Seconds.</summary>
    public float Duration;
    public DeviationCurvesCollection JumpingCurves = new();

    public float Duration2;
    public DeviationCurvesCollection JumpingCurves2 = new();
}
