using System.Globalization;
using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Written values, and what is worked out from others.</summary>
[Nodes]
public static class MathNodes
{
    private const float TooShort = 0.00001f;

    public static float FloatNode(float SetValue = 1) => SetValue;

    [Value]
    public static bool BoolNode(bool SetValue = false) => SetValue;

    public static int IntNode(int ValueInt = 0) => ValueInt;

    public static string StringNode(string Text = "") => Text;

    public static Vector3 Vector3Node(Vector3 Vector3 = default) => Vector3;

    public static int IdentifierNode(IdentifierContainer Identifier) => Identifier.Id;

    public static Sprite SpriteNode(Sprite Sprite) => Sprite;

    public static float GetDeltaTimeNode() => GameEngine.Current.Clock.Delta;

    public static float IntToFloat(int In) => In;

    public static string IntToString(int In) => In.ToString(CultureInfo.InvariantCulture);

    public static string FloatToString(float In) => In.ToString(CultureInfo.InvariantCulture);

    public static string CombineString(string? A, string? B) => A + B;

    public static float LerpFloatNode(float From, float To, float Progress) => From + (To - From) * Math.Clamp(Progress, 0, 1);

    public static Vector3 LerpVector3(Vector3 From, Vector3 To, float Progress) => From + (To - From) * Math.Clamp(Progress, 0, 1);

    /// <summary>A way that is too short to have a direction has none.</summary>
    public static Vector3 DirectionNode(Vector3 To, Vector3 From, bool Normilized = false)
    {
        var way = To - From;
        return !Normilized ? way : way.Length() > TooShort ? Vector3.Normalize(way) : Vector3.Zero;
    }

    public static float GetSqrDistanceBetweenPoints(Vector3 PointA, Vector3 PointB) => Vector3.DistanceSquared(PointA, PointB);

    public static float GetSquareFloat(float A) => A * A;

    public static float FloatMultiplier(float ValueA, float ValueB) => ValueA * ValueB;

    /// <summary>By zero it gives zero, and complains.</summary>
    public static float FloatDivideNode(Entity entity, float ValueB, GenericNode<float> ValueA)
    {
        if (ValueB != 0)
            return ValueA.Value(entity) / ValueB;

        ZeltDebug.LogError($"we divide on zero {entity.ID} + {entity.GUID}");
        return 0;
    }

    /// <inheritdoc cref="ModifiersCalculation.GetResult"/>
    public static float MathFloatOperationsNode(
        float ValueA, float ValueB, ModifierCalculationType CalculationType = ModifierCalculationType.Add,
        ModifierValueType ValueType = ModifierValueType.Value) =>
        ModifiersCalculation.GetResult(ValueA, ValueB, CalculationType, ValueType);

    /// <inheritdoc cref="ModifiersCalculation.GetResult"/>
    public static int MathIntOperationsNode(
        int ValueA, int ValueB, ModifierCalculationType CalculationType = ModifierCalculationType.Add,
        ModifierValueType ValueType = ModifierValueType.Value) =>
        ModifiersCalculation.GetResult(ValueA, ValueB, CalculationType, ValueType);

    public static float GetFloatBasedOnBool(Entity entity, bool Check, GenericNode<float> TrueValue, GenericNode<float> FalseValue) =>
        (Check ? TrueValue : FalseValue).Value(entity);
}
