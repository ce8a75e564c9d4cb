using ZeltFramework.Core;

namespace Components;

[Documentation("Enemy", "How the units of the crowd jump onto each other. Those that jump from the road choose between two ways.")]
public sealed class JumpingSettingsComponent : BaseComponent
{
    /// <summary>Seconds.</summary>
    public float Duration;
    public DeviationCurvesCollection JumpingCurves = new();

    public float Duration2;
    public DeviationCurvesCollection JumpingCurves2 = new();
}
