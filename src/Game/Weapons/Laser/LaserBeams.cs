using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Tag", "Weapon", "On a weapon as long as it has a beam")]
public sealed class ShowLaserAttackTagComponent : BaseComponent
{
    [NonSerialized] public Vector2 StartPosition;
    [NonSerialized] public Vector2 EndPosition;
    [NonSerialized] public int VisualStyleId;
}

[Documentation("FX", "Weapon", "On a line of light in use: the weapon whose beam it shows")]
public sealed class LaserFxComponent : BaseComponent, IDisposable
{
    [NonSerialized] public ShowLaserAttackTagComponent? ShowLaserAttackTag;
    [NonSerialized] public AliveEntity LaserFxOwner;

    public void Dispose() => (ShowLaserAttackTag, LaserFxOwner) = (null, default);
}

[Documentation("FX", "Weapon", "How a line of light pulses in each style")]
public sealed class LaserAnimationSettingsComponent : BaseComponent
{
    [Stored] private LaserVisualSettings[] laserVisualSettings = [];
    [Stored] private LaserVisualSettings defaultSettings = default;

    public LaserVisualSettings GetSettings(int visualStyleId)
    {
        foreach (var settings in laserVisualSettings)
        {
            if (settings.Identifier?.Id == visualStyleId)
                return settings;
        }

        return defaultSettings;
    }
}

public struct LaserVisualSettings
{
    public VisualStyleIdentifier? Identifier;
    public Range LaserThickness;

    /// <summary>Seconds from one width to the other.</summary>
    public float PulseTime;
}

[Documentation("FX", "Weapon", "Gives systems the line that a beam draws")]
public sealed class LaserLineMonoComponentProviderComponent : BaseProviderComponent<LaserLineMonoComponent>
{
    public override void Init() => SetGet();
}

[Documentation("FX", "Weapon", "The gun has its line of light")]
public sealed class AlreadyHaveLaserFxTagComponent : BaseComponent;
