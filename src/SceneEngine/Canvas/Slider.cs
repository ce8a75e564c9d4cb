namespace SceneEngine;

/// <summary>Shows a value from 0 to 1 as a bar, which the player cannot drag.</summary>
public sealed class Slider : Script
{
    private float value;
    private Image? bar;

    /// <summary>The picture of the bar, filled as far as the value says.</summary>
    public Image? Bar
    {
        get => bar;
        set
        {
            bar = value;
            Value = this.value;
        }
    }

    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            if (bar is not null)
                bar.Fill = this.value;
        }
    }
}
