namespace ZeltFramework.Engine;

public static class IdentifierContainerHelper
{
    /// <summary>Fills in a number that is missing; without an identifier it becomes 0.</summary>
    public static void InitId(IdentifierContainer? identifierContainer, ref int Id)
    {
        if (identifierContainer is null || Id == 0)
            Id = identifierContainer?.Id ?? 0;
    }
}
