namespace ZeltFramework.Core;

/// <summary>The system that answers its world's request for a T.</summary>
public interface IRequestProvider<T> : ISystem
{
    T Request();
}

/// <summary>The system that answers its world's U with a T.</summary>
public interface IRequestProvider<T, U> : ISystem where U : struct, ICommand
{
    T Request(U command);
}
