using ZeltFramework.Core;

namespace Commands;

// A component's arrival and departure are told by whoever changes the entity, never by the component storage itself.

/// <summary>The component has joined its entity.</summary>
public struct AddComponentReactGlobalCommand<T>(T value) : IGlobalCommand where T : IComponent
{
    public T Value = value;
}

/// <summary>The component leaves its entity, or has just left it; its owner is still set.</summary>
public struct RemoveComponentReactGlobalCommand<T>(T value) : IGlobalCommand where T : IComponent
{
    public T Value = value;
}

/// <summary>The same for a base type or an interface of the component.</summary>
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

/// <summary>The command inside has been handled, with all that it changed. For systems whose work must follow it.</summary>
[Documentation("Zelt", "Helpers", "Global",
    "we use this command when we need send universal context or build chain of commands, we can send inside this command other command")]
public struct AfterCommand<T> : IGlobalCommand
{
    public T Value;
}
