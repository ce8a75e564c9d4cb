using ZeltFramework.Core;

namespace Strategies;

public delegate T ProxyGet<out T>(Entity entity);

/// <summary>Lets code provide a value for a graph. Documents cannot contain such nodes, only graphs created by code.</summary>
public abstract class GenericProxyNode<T> : GenericNode<T>
{
    public required ProxyGet<T> Proxy;

    public override T Value(Entity entity) => Proxy(entity);
}

public sealed class GenericBoolProxy : GenericProxyNode<bool>;

public sealed class GenericIntProxy : GenericProxyNode<int>;

public sealed class GenericFloatProxy : GenericProxyNode<float>;
