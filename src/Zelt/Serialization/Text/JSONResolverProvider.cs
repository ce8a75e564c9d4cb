using ZeltFramework.Serialize;

namespace ZeltFramework.Core;

public sealed class JSONResolverProvider<TypeToResolve, Resolver> : ResolverProvider<string, TypeToResolve, Resolver>
    where TypeToResolve : class
    where Resolver : struct, IJSONResolver<TypeToResolve, Resolver>
{
    protected override string Write(Resolver record) => JSONText.Write(record);

    protected override Resolver Read(string data) => JSONText.Read<Resolver>(data);
}
