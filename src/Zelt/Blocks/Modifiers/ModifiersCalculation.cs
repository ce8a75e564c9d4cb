using System.Numerics;

namespace Components;

/// <summary>The arithmetic of one modifier.</summary>
public static class ModifiersCalculation
{
    /// <summary>
    /// Percent means so many percent of the value for every calculation, so 200 multiplied by 50 percent is 200 * 100.
    /// What can't be calculated gives -1. Whole numbers take their hundredth first, and lose its fraction.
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
            // Where the percentage comes to nothing, so does the result.
            ModifierCalculationType.Divide when parametr > T.Zero => T.IsZero(operand) ? T.Zero : modifiedValue / operand,
            _ => -T.One,
        };
    }
}
