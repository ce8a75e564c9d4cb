using SceneEngine;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Sets the actor of its object on all scripts of this object, and below, that need one.</summary>
public sealed class InjectActor : Script
{
    protected override void Awake() => Inject(Host, Host.Get<Actor>());

    /// <summary>Includes inactive objects, which may still refer to the actor that used the view before.</summary>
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
