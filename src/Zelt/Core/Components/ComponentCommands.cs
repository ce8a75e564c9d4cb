using ZeltFramework.Core;

namespace Commands;

// The component storage never sends these commands by itself: the code that adds or removes a component does.

/// <summary>The component was added to its entity. Only sent by <see cref="ComponentExtentions.AddComponentReactGlobal"/>.</summary>
public struct AddComponentReactGlobalCommand<T>(T value) : IGlobalCommand where T : IComponent
{
    public T Value = value;
}

/// <summary>
/// The component is about to be removed from its entity, or was just removed; its owner is still set. Only sent by
/// <see cref="ComponentExtentions.RemoveComponentReactGlobal"/>.
/// </summary>
public struct RemoveComponentReactGlobalCommand<T>(T value) : IGlobalCommand where T : IComponent
{
    public T Value = value;
}

/// <summary>
/// The component was added to its entity. For listeners that know only a base type or an interface of the component, T. Only sent by
/// <see cref="ComponentExtentions.ComponentReactByTypeGlobal"/>.
/// </summary>
public struct ComponentReactByTypeGlobalCommand<T>(T value) : IGlobalCommand
{
    public T Value = value;
}

public struct RemoveComponentReactByTypeGlobalCommand<T>(T value) : IGlobalCommand
{
    public T Value = value;
}

public struct AddComponentReactLocalCommand<T>(T value) : ICommand where T : IComponent
{
    public T Value = value;
}

public struct RemoveComponentReactLocalCommand<T>(T value) : ICommand where T : IComponent
{
    public T Value = value;
}

public struct ComponentReactByTypeCommand<T>(T value) : ICommand
{
    public T Value = value;
}

public struct RemoveComponentReactByTypeCommand<T>(T value) : ICommand
{
    public T Value = value;
}

/// <summary>
/// Sent by the system that does the command's work, when this work is done. For systems that need its result, such as the health after
/// damage. Other systems may get the command itself later.
/// </summary>
[Documentation("Zelt", "Helpers", "Global",
    "we use this command when we need send universal context or build chain of commands, we can send inside this command other command")]
public struct AfterCommand<T> : IGlobalCommand
{
    public T Value;
}
