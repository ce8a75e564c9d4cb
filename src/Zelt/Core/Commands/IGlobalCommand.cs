namespace ZeltFramework.Core;

/// <summary>Marks a struct that can be sent as a command to a whole world as well.</summary>
public interface IGlobalCommand : ICommand;
