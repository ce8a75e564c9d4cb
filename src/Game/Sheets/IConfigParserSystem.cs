namespace Systems;

/// <summary>Reads one balance table from its sheet into the component that holds it.</summary>
public interface IConfigParserSystem
{
    /// <summary>Ends when the table has been dealt with, found or not.</summary>
    Task ParseConfig();
}
