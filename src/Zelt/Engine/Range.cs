/// <summary>A lowest and a highest value, set by a designer.</summary>
public struct Range
{
    public float Min;
    public float Max;
}
