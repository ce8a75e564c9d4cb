using SceneEngine;

namespace Systems;

/// <summary>A script on the top object of a view, called when the view is taken from its pool and when it is returned.</summary>
public interface IPoolableView
{
    SceneObject View { get; }

    void Start();

    void Stop();
}

/// <summary>A script in a pooled view that has to start again each time the view is taken from its pool.</summary>
public interface IStartOnPooling
{
    void StartOnPooling();
}

/// <summary>A script in a pooled view that has to stop when the view is returned.</summary>
public interface IStopOnPooling
{
    void Stop();
}
