namespace Infrastructure.Pools;

/// A lease: returns the object at the end of a using block.
public readonly struct VududuzGenericPoolScope<T>(T theObject, VududuzGenericPool<T> pool) : IDisposable
{
    public void Dispose() => pool.Despawn(theObject);
}
