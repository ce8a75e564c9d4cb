using ZeltFramework.Core;

namespace Components;

[Documentation("HealthBar", "Visual", "On an entity that can have a health bar: how the bar looks, and when it is shown")]
public sealed class HealthBarVisualSettingsComponent : BaseComponent
{
    public bool ShowHealthValue;

    /// <summary>Hides the bar while the health is full.</summary>
    public bool ShowHealthBarOnlyWhenDamaged = true;

    public bool VerticalBar;
}

[Documentation("HealthBar", "Tag", "The entity is to have a health bar")]
public sealed class ShowHpBarTagComponent : BaseComponent
{
    [NonSerialized] public AliveEntity HpBar;

    /// <summary>The health has changed, so the bar has to be redrawn.</summary>
    [NonSerialized] public bool IsUpdated;

    [NonSerialized] public bool ShowHpValue;
    [NonSerialized] public bool VerticalBar;
}

[Documentation("HealthBar", "Tag", "The entity has got its health bar")]
public sealed class AlrdyHaveHPBarTagComponent : BaseComponent;

[Documentation("HealthBar", "GameLogic", "On a health bar in use: the entity whose health it shows")]
public sealed class HealthBarComponent : BaseComponent
{
    [NonSerialized] public ShowHpBarTagComponent? ShowHpBarTag;
    [NonSerialized] public AliveEntity HPBarOwner;
}
