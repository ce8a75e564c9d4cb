using System.Numerics;
using Components;
using ZeltFramework.Core;

namespace Strategies;

public enum Operations
{
    InEqual = 0,
    InMore = 1,
    InLess = 2,
    MoreOrEqual = 3,
    LessOrEqual = 4,
}

/// <summary>Questions about numbers.</summary>
[Nodes]
public static class ComparisonNodes
{
    [Documentation("Strategy", "Zelt", "UniversalNodes", "Compares two numbers")]
    public static bool CompareFloatNode(float ValueA, float ValueB, Operations Operations = Operations.InEqual) =>
        Compare(ValueA, ValueB, Operations);

    /// <remarks>Numbers also count as equal when they only differ by a rounding error.</remarks>
    [Documentation("Strategy", "UniversalNodes", "Compares two numbers, and gives the answer as a value to another node")]
    [Value]
    public static bool CompareFloatGenericNode(float ValueA, float ValueB, Operations Operations = Operations.InEqual) =>
        Operations == Operations.InEqual ? AreNear(ValueA, ValueB) : Compare(ValueA, ValueB, Operations);

    public static bool CompareIntNode(int IntValue, int Value = 0, Operations Operations = Operations.InEqual) =>
        Compare(IntValue, Value, Operations);

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Whether two whole numbers are the same")]
    public static bool CompareIntGenericNode(int A, int B) => A == B;

    [Documentation("Strategy", "Zelt", "AI", "Goes on at Positive or Negative, depending on another node's bool")]
    public static bool BoolDecisionNode(bool OuterDecision) => OuterDecision;

    public static bool Vector3DistanceNode(Entity A, Entity B, float Distance, bool Less = true) =>
        Vector3.Distance(A.GetPosition(), B.GetPosition()) < Distance == Less;

    private static bool Compare<T>(T a, T b, Operations operation) where T : INumber<T> => operation switch
    {
        Operations.InMore => a > b,
        Operations.InLess => a < b,
        Operations.MoreOrEqual => a >= b,
        Operations.LessOrEqual => a <= b,
        _ => a == b,
    };

    private static bool AreNear(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
