/// <summary>Two bounds that a designer sets.</summary>
public struct Range
{
    public float Min;
    public float Max;
}
