namespace SceneEngine;

/// <summary>Shows a value from 0 to 1 as a bar.</summary>
public sealed class Slider : Script
{
    private float _value;
    private Image? _bar;

    /// <summary>The picture that is shown as far as the value reaches.</summary>
    public Image? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            Value = _value;
        }
    }

    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            if (_bar != null) _bar.Fill = _value;
        }
    }
}
