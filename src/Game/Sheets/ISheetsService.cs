namespace Systems;

/// <summary>Reads the balance document. May be called from several threads at once.</summary>
public interface ISheetsService : IDisposable
{
    /// <summary>
    /// The rows of a range like "Prices!A:C", each as the texts of its cells. Empty cells and rows at the end may be missing.
    /// </summary>
    Task<IReadOnlyList<string[]>> Read(string range, CancellationToken stop);
}
