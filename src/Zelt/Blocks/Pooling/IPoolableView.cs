using SceneEngine;

namespace Systems;

/// <summary>Stands on the top object of a view whose scripts want to know when it leaves a pool and comes back.</summary>
public interface IPoolableView
{
    SceneObject View { get; }

    void Start();

    void Stop();
}

/// <summary>A script of a pooled view that begins anew each time the view is taken from its pool.</summary>
public interface IStartOnPooling
{
    void StartOnPooling();
}

/// <summary>A script of a pooled view that ends its work when the view is given back.</summary>
public interface IStopOnPooling
{
    void Stop();
}
