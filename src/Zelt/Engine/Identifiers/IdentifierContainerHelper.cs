namespace ZeltFramework.Engine;

public static class IdentifierContainerHelper
{
    /// <summary>Sets the id from the identifier if it is 0, and to 0 if there is no identifier.</summary>
    public static void InitId(IdentifierContainer? identifierContainer, ref int Id)
    {
        if (identifierContainer is null || Id == 0)
            Id = identifierContainer?.Id ?? 0;
    }
}
