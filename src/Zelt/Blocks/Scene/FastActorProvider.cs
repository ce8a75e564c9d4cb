using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Who shows the fast entity.</summary>
public struct FastActorProvider : IFastComponent
{
    public FastActor FastActor;
}
