using System.Numerics;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[BluePrint]
public sealed class NavMeshAgentComponent : BaseComponent, IHaveActor
{
    public Actor? Actor { get; set; }

    public NavMeshAgent NavMeshAgent { get; private set; } = null!;

    public float Radius => NavMeshAgent.Radius * Owner.GetTransform().LocalScale.X;

    public override void Init() => NavMeshAgent = Actor!.SceneObject.Get<NavMeshAgent>()!;

    public void SetDestination(Vector3 destination)
    {
        NavMeshAgent.IsStopped = false;
        NavMeshAgent.Destination = destination;
    }

    public void Teleport(Vector3 place) => NavMeshAgent.Warp(place);

    public void Stop() => NavMeshAgent.IsStopped = true;
}
