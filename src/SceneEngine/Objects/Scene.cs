namespace SceneEngine;

/// <summary>The tree of scene objects. Destroyed objects are removed at the end of the frame.</summary>
public sealed class Scene
{
    private readonly GameEngine engine;
    private readonly List<SceneObject> doomed = [];
    private readonly SceneObject nowhere;
    private int lastId;

    internal readonly List<SceneObject> RootList = [];

    internal Scene(GameEngine engine)
    {
        this.engine = engine;
        nowhere = new SceneObject(engine, "nowhere", 0, active: false) { Exists = false, IsDoomed = true };
    }

    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Changes each time an object gets another parent.</summary>
    internal int TreeNumber { get; set; }

    public SceneObject Create(string name, SceneObject? parent = null, bool active = true)
    {
        var made = new SceneObject(engine, name, ++lastId, active);
        made.Enter(parent);
        return made;
    }

    /// <summary>The object with that path of names, from a root down; null when there is none.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? found = null;
        foreach (var name in path.Split('/'))
        {
            found = found is null ? RootList.Find(root => root.Name == name) : found.Find(name);
            if (found is null)
                return null;
        }

        return found;
    }

    internal void Doom(SceneObject target)
    {
        if (target.IsDoomed)
            return;

        target.IsDoomed = true;
        doomed.Add(target);
    }

    /// <summary>Detaches a script that is removed while its object stays.</summary>
    internal void Forget(Script script)
    {
        script.Host = nowhere;
        doomed.Add(nowhere);
    }

    internal void Sweep()
    {
        if (doomed.Count == 0)
            return;

        // By index: a script's OnDestroy may destroy more objects.
        for (var i = 0; i < doomed.Count; i++)
        {
            if (!doomed[i].Exists)
                continue; // removed together with its parent, or only the stand-in host of removed scripts

            doomed[i].Active = false;
            Bury(doomed[i]);
            doomed[i].Leave();
        }

        doomed.Clear();
        engine.Scripts.Sweep();
        engine.Painting.Sweep();
    }

    private void Bury(SceneObject target)
    {
        target.IsDoomed = true;
        // By index: a script's OnDestroy may move children away to save them, or add a script.
        for (var i = 0; i < target.Scripts.Count; i++)
            engine.Scripts.Destroy(target.Scripts[i]);
        for (var i = 0; i < target.Children.Count; i++)
            Bury(target.Children[i]);
        target.Exists = false;
    }
}
