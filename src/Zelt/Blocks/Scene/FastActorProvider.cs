using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Refers to the script that shows the fast entity.</summary>
public struct FastActorProvider : IFastComponent
{
    public FastActor FastActor;
}
