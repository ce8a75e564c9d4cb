namespace ZeltFramework.Core;

public sealed class AssertionException : Exception
{
    public AssertionException()
    {
    }

    public AssertionException(string message) : base(message)
    {
    }
}
