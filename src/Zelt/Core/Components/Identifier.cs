namespace ZeltFramework.Core;

public interface IIdentifier
{
    int Id { get; }
}

public sealed class Identifier : IIdentifier
{
    public int Id { get; set; }
}
