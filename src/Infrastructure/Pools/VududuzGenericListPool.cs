namespace Infrastructure.Pools;

/// Empty lists for a short use. They keep the room to which they have grown.
public sealed class VududuzGenericListPool<T>(int poolSize = 5, int listPreallocatedSize = 2, bool isCalibrating = false)
{
    public VududuzGenericPool<List<T>> Pool { get; } =
        new(poolSize, () => new(listPreallocatedSize), list => list.Clear(), isCalibrating: isCalibrating);
}
