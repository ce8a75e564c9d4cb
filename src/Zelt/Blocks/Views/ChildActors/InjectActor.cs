using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Gives the actor of its object to all scripts of that object, and below, that need one.</summary>
public sealed class InjectActor : Script
{
    protected override void Awake() => Inject(Host, Host.Get<Actor>());

    /// <summary>Inactive objects included: they may remember the actor of a view's last owner.</summary>
    internal static void Inject(SceneObject top, Actor? actor)
    {
        for (var i = 0; i < top.Scripts.Count; i++)
        {
            if (top.Scripts[i] is IHaveActor script)
                script.Actor = actor;
        }

        for (var i = 0; i < top.Children.Count; i++)
            Inject(top.Children[i], actor);
    }
}
