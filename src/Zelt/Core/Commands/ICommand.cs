namespace ZeltFramework.Core;

/// <summary>Marks a struct that can be sent to one entity.</summary>
/// <remarks>An int that names something holds the <see cref="IndexGenerator"/> hash of the name, or 0 for nothing.</remarks>
public interface ICommand;
