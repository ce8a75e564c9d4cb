namespace ZeltFramework.Core;

/// <summary>A system that answers its world's requests for a T.</summary>
public interface IRequestProvider<T> : ISystem
{
    T Request();
}

/// <summary>A system that answers its world's requests for a T that come with a command U.</summary>
public interface IRequestProvider<T, U> : ISystem where U : struct, ICommand
{
    T Request(U command);
}
