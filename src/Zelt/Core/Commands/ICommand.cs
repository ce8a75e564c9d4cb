namespace ZeltFramework.Core;

/// <summary>Marks a struct that can be sent as a command to an entity.</summary>
/// <remarks>An int that refers to something by name contains the <see cref="IndexGenerator"/> hash of the name, or 0 for nothing.</remarks>
public interface ICommand;
