namespace Components;

public enum SoundType
{
    Default = 0,
    FX = 1,
    Music = 2,
}
