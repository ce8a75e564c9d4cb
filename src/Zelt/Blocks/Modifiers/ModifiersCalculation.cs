using System.Numerics;

namespace Components;

/// <summary>Calculates the result of one modifier.</summary>
public static class ModifiersCalculation
{
    /// <summary>
    /// A percentage always means a part of the value, whatever the calculation: 200 multiplied by 50 percent is
    /// 200 * 100. Impossible calculations give -1. Whole numbers are divided by 100 first and lose the fraction.
    /// </summary>
    public static T GetResult<T>(
        T modifiedValue, T parametr, ModifierCalculationType modifierCalculationType, ModifierValueType modifierValueType)
        where T : struct, INumber<T>
    {
        T operand;
        switch (modifierValueType)
        {
            case ModifierValueType.Value:
                operand = parametr;
                break;
            case ModifierValueType.Percent:
                operand = modifiedValue / T.CreateChecked(100) * parametr;
                break;
            default:
                return -T.One;
        }

        return modifierCalculationType switch
        {
            ModifierCalculationType.Add => modifiedValue + operand,
            ModifierCalculationType.Subtract => modifiedValue - operand,
            ModifierCalculationType.Multiply => modifiedValue * operand,
            // A percentage of a small value can be 0, by which the value cannot be divided.
            ModifierCalculationType.Divide when parametr > T.Zero => T.IsZero(operand) ? T.Zero : modifiedValue / operand,
            _ => -T.One,
        };
    }
}
