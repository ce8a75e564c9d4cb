using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A component or system that needs the actor of its entity. The actor is set before Init or InitSystem is called.</summary>
public interface IHaveActor : INotCore
{
    Actor? Actor { get; set; }
}
