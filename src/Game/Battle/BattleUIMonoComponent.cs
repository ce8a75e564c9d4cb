using SceneEngine;

namespace Components;

public sealed class BattleUIMonoComponent : Script
{
    [Stored] private Slider energyProgressBar = null!;
    [Stored] private Label energyText = null!;
    [Stored] private Button energyRewardButton = null!;
    [Stored] private Label energyRewardText = null!;
    [Stored] private CanvasRect touchBoundsRect = null!;
    [Stored] private Button pauseButton = null!;
    [Stored] private SceneObject way = null!;
    [Stored] private SceneObject foot = null!;

    public Slider EnergyProgressBar => energyProgressBar;

    public Label EnergyText => energyText;

    public Button EnergyRewardButton => energyRewardButton;

    public Label EnergyRewardText => energyRewardText;

    /// <summary>A touch aims if it begins at the height of this area.</summary>
    public CanvasRect TouchBoundsRect => touchBoundsRect;

    public Button PauseButton => pauseButton;

    /// <summary>The bar that shows how far the tower has come.</summary>
    public SceneObject Way => way;

    /// <summary>Energy and abilities, which nobody needs any longer after a victory.</summary>
    public SceneObject Foot => foot;
}
