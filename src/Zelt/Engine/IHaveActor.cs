using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>A component or system that needs the actor which hosts its entity. It has it by the time it is initialised.</summary>
public interface IHaveActor : INotCore
{
    Actor? Actor { get; set; }
}
