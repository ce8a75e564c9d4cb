using System.Globalization;
using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Fixed values, and calculations with other values.</summary>
[Nodes]
public static class MathNodes
{
    private const float TooShort = 0.00001f;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed number")]
    public static float FloatNode(float SetValue = 1) => SetValue;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed bool")]
    [Value]
    public static bool BoolNode(bool SetValue = false) => SetValue;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed int")]
    public static int IntNode(int ValueInt = 0) => ValueInt;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed text")]
    public static string StringNode(string Text = "") => Text;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed point or direction")]
    public static Vector3 Vector3Node(Vector3 Vector3 = default) => Vector3;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "The Id of an identifier")]
    public static int IdentifierNode(IdentifierContainer Identifier) => Identifier.Id;

    /// <summary>The identifier itself, for nodes that need more than its Id.</summary>
    public static CounterIdentifierContainer CounterIdentifierNode(CounterIdentifierContainer Identifier) => Identifier;

    [Documentation("Strategy", "Zelt", "Counters", "The Id of a counter's identifier")]
    public static int CounterIdentifierToInt(Entity entity, GenericNode<CounterIdentifierContainer> Identifier) =>
        Identifier.Value(entity).Id;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A fixed picture")]
    public static Sprite SpriteNode(Sprite Sprite) => Sprite;

    [Documentation("Strategy", "Time", "Zelt", "The seconds that this frame adds to the game's time, 0 while it is paused")]
    public static float GetDeltaTimeNode() => GameEngine.Current.Clock.Delta;

    [Documentation("Strategy", "Zelt", "IntToFloat")]
    public static float IntToFloat(int In) => In;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Writes a whole number as text")]
    public static string IntToString(int In) => In.ToString(CultureInfo.InvariantCulture);

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Writes a number as text")]
    public static string FloatToString(float In) => In.ToString(CultureInfo.InvariantCulture);

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Puts one text behind another")]
    public static string CombineString(string? A, string? B) => A + B;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Interpolates between two numbers")]
    public static float LerpFloatNode(float From, float To, float Progress) => From + (To - From) * Math.Clamp(Progress, 0, 1);

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Interpolates between two points")]
    public static Vector3 LerpVector3(Vector3 From, Vector3 To, float Progress) => From + (To - From) * Math.Clamp(Progress, 0, 1);

    /// <remarks>Normalized, a distance of almost zero gives a zero vector.</remarks>
    [Documentation("Strategy", "Zelt", "UniversalNodes", "The vector from one point to another")]
    public static Vector3 DirectionNode(Vector3 To, Vector3 From, bool Normilized = false)
    {
        var way = To - From;
        return !Normilized ? way : way.Length() > TooShort ? Vector3.Normalize(way) : Vector3.Zero;
    }

    [Documentation("Strategy", "UniversalNodes", "Movement", "The square of the distance between two places")]
    public static float GetSqrDistanceBetweenPoints(Vector3 PointA, Vector3 PointB) => Vector3.DistanceSquared(PointA, PointB);

    [Documentation("Strategy", "UniversalNodes", "The square of a number")]
    public static float GetSquareFloat(float A) => A * A;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Multiplies two numbers")]
    public static float FloatMultiplier(float ValueA, float ValueB) => ValueA * ValueB;

    /// <remarks>Dividing by zero logs an error and gives zero.</remarks>
    [Documentation("Strategy", "Zelt", "UniversalNodes", "Divides one number by another")]
    public static float FloatDivideNode(Entity entity, float ValueB, GenericNode<float> ValueA)
    {
        if (ValueB != 0)
            return ValueA.Value(entity) / ValueB;

        ZeltDebug.LogError($"we divide on zero {entity.ID} + {entity.GUID}");
        return 0;
    }

    /// <inheritdoc cref="ModifiersCalculation.GetResult"/>
    [Documentation("Strategy", "Zelt", "UniversalNodes", "Calculates a number from two others")]
    public static float MathFloatOperationsNode(
        float ValueA, float ValueB, ModifierCalculationType CalculationType = ModifierCalculationType.Add,
        ModifierValueType ValueType = ModifierValueType.Value) =>
        ModifiersCalculation.GetResult(ValueA, ValueB, CalculationType, ValueType);

    /// <inheritdoc cref="ModifiersCalculation.GetResult"/>
    [Documentation("Strategy", "Zelt", "UniversalNodes", "Calculates an int from two others")]
    public static int MathIntOperationsNode(
        int ValueA, int ValueB, ModifierCalculationType CalculationType = ModifierCalculationType.Add,
        ModifierValueType ValueType = ModifierValueType.Value) =>
        ModifiersCalculation.GetResult(ValueA, ValueB, CalculationType, ValueType);

    [Documentation("Strategy", "The first number if the bool is true, otherwise the second")]
    public static float GetFloatBasedOnBool(Entity entity, bool Check, GenericNode<float> TrueValue, GenericNode<float> FalseValue) =>
        (Check ? TrueValue : FalseValue).Value(entity);
}
