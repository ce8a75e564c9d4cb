using SceneEngine;

namespace Components;

public sealed class WinWindowMonoComponent : Script
{
    [Stored] private Button nextButton = null!;

    /// <summary>Where the battle's gold is shown.</summary>
    [Stored] private SceneObject gold = null!;

    /// <summary>Where it is shown when the hero speaks from further below.</summary>
    [Stored] private SceneObject goldAbove = null!;

    /// <summary>The picture of that gold, drawn in the size that it has there.</summary>
    [Stored] private Sprite coin = null!;

    [Stored] private CaptionMonoComponent fare = null!;

    /// <summary>What the land has let fall on the ribbon.</summary>
    [Stored] private Image weather = null!;

    public Button NextButton => nextButton;

    public SceneObject Gold => gold;

    public SceneObject GoldAbove => goldAbove;

    public Sprite Coin => coin;

    public CaptionMonoComponent Fare => fare;

    public Image Weather => weather;
}

public sealed class LoseWindowMonoComponent : Script
{
    [Stored] private Button nextButton = null!;
    [Stored] private Label coinsCollectedText = null!;

    public Button NextButton => nextButton;

    public Label CoinsCollectedText => coinsCollectedText;
}
