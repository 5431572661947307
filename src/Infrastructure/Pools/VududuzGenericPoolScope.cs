namespace Infrastructure.Pools;

/// Returns an object to its pool when it is disposed.
public readonly struct VududuzGenericPoolScope<T>(T theObject, VududuzGenericPool<T> pool) : IDisposable
{
    public void Dispose() => pool.Despawn(theObject);
}
