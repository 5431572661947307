namespace Infrastructure.Pools;

/// A pool of lists for temporary use. Returned lists are emptied but keep their capacity. With isCalibrating, an error is logged whenever the pool is too
/// small.
public sealed class VududuzGenericListPool<T>(int poolSize = 5, int listPreallocatedSize = 2, bool isCalibrating = false)
{
    public VududuzGenericPool<List<T>> Pool { get; } =
        new(poolSize, () => new(listPreallocatedSize), list => list.Clear(), isCalibrating: isCalibrating);
}
