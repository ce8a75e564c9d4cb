namespace ZeltFramework.Core;

/// <summary>Marks a struct that can also be sent to a whole world.</summary>
public interface IGlobalCommand : ICommand;
