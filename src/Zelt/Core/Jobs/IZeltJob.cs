namespace ZeltFramework.Core;

/// <summary>
/// A small struct with work that runs once per frame until it is complete. The runner keeps its own copy, so the job may change its own
/// fields.
/// </summary>
public interface IZeltJob
{
    void Run();

    bool IsComplete();
}

/// <summary>A job's runner, as the update loop sees it.</summary>
public interface IJobProcessor
{
    /// <summary>The type of the job. A runner that has finished is kept for the next job of this type.</summary>
    Type Key { get; }

    void Update();

    void Release();
}

public interface IZeltJobRunPooler
{
    void Release(IJobProcessor jobProcessor);
}
