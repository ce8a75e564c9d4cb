namespace Systems;

/// <summary>Reads one balance table from its sheet into the component that holds it.</summary>
public interface IConfigParserSystem
{
    /// <summary>Completes when the table has been read, or could not be.</summary>
    Task ParseConfig();
}
