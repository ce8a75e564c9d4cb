namespace ZeltFramework.Core;

/// <summary>
/// A small value that is stepped once per frame until it is complete. The runner steps its own copy, so a job may count
/// down in its fields.
/// </summary>
public interface IZeltJob
{
    void Run();

    bool IsComplete();
}

/// <summary>A runner as the update loop sees it.</summary>
public interface IJobProcessor
{
    /// <summary>The job's type: idle runners wait for the next job of it.</summary>
    Type Key { get; }

    void Update();

    void Release();
}

public interface IZeltJobRunPooler
{
    void Release(IJobProcessor jobProcessor);
}
