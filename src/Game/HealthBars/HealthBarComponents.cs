using ZeltFramework.Core;

namespace Components;

[Documentation("HealthBar", "Visual", "On whoever can have a health bar: how it looks, and when it is there")]
public sealed class HealthBarVisualSettingsComponent : BaseComponent
{
    public bool ShowHealthValue;

    /// <summary>No bar as long as nothing is lost.</summary>
    public bool ShowHealthBarOnlyWhenDamaged = true;

    public bool VerticalBar;

    /// <summary>Seconds without a hit after which the bar goes; 0 leaves it there. In a crowd, many bars would hide who fights.</summary>
    public float HideAfter;
}

[Documentation("HealthBar", "Tag", "The entity wants a health bar")]
public sealed class ShowHpBarTagComponent : BaseComponent
{
    /// <summary>The bar that it has got.</summary>
    [NonSerialized] public AliveEntity HpBar;

    /// <summary>What the bar shows is out of date.</summary>
    [NonSerialized] public bool IsUpdated;

    [NonSerialized] public bool ShowHpValue;
    [NonSerialized] public bool VerticalBar;
}

[Documentation("HealthBar", "Tag", "The entity has got its health bar")]
public sealed class AlrdyHaveHPBarTagComponent : BaseComponent;

[Documentation("HealthBar", "GameLogic", "On a bar in use: whose health it shows")]
public sealed class HealthBarComponent : BaseComponent
{
    [NonSerialized] public ShowHpBarTagComponent? ShowHpBarTag;
    [NonSerialized] public AliveEntity HPBarOwner;

    /// <summary>When the owner was hurt last.</summary>
    [NonSerialized] public double UpdatedAt;
}
