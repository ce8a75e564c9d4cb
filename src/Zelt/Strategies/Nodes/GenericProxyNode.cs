using ZeltFramework.Core;

namespace Strategies;

public delegate T ProxyGet<out T>(Entity entity);

/// <summary>Lets code give a graph a value. Documents can't write the proxy, so only graphs that code makes have such nodes.</summary>
public abstract class GenericProxyNode<T> : GenericNode<T>
{
    public required ProxyGet<T> Proxy;

    public override T Value(Entity entity) => Proxy(entity);
}

public sealed class GenericBoolProxy : GenericProxyNode<bool>;

public sealed class GenericIntProxy : GenericProxyNode<int>;

public sealed class GenericFloatProxy : GenericProxyNode<float>;
