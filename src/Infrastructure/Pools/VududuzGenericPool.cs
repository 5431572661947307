using Infrastructure.Logging;

namespace Infrastructure.Pools;

/// An object pool, so that code that runs every frame allocates nothing. The last returned object is reused first.
public sealed class VududuzGenericPool<T> : IDisposable
{
    readonly int poolSize;
    readonly Func<T>? createObject;
    readonly Action<T>? despawning, destroying;
    readonly Predicate<T>? isValid;
    readonly Func<Task<T>>? createObjectAsync;
    readonly bool isCalibrating;
    readonly Stack<T> free;
    readonly HashSet<T> used;
    readonly List<Task> pending = [];

    /// Creates the pool. It starts full, unless lazyInit is set. `despawning` is called for each returned object; objects for which isValid returns false
    /// aren't reused. With isCalibrating, each object that exceeds the pool's size is logged.
    public VududuzGenericPool(int poolSize, Func<T>? createObject, Action<T>? despawning = null, Predicate<T>? isValid = null,
        bool lazyInit = false, Action<T>? destroying = null, Func<Task<T>>? createObjectAsync = null, bool isCalibrating = false)
    {
        this.poolSize = poolSize;
        this.createObject = createObject;
        this.despawning = despawning;
        this.isValid = isValid;
        this.destroying = destroying;
        this.createObjectAsync = createObjectAsync;
        this.isCalibrating = isCalibrating;
        free = new(Math.Max(poolSize, 0));
        used = new(Math.Max(poolSize, 0));
        if (lazyInit) return;
        if (createObject is null && createObjectAsync is null)
            throw new ArgumentException("createObject and createObjectAsync are both null", nameof(createObject));
        for (var i = 0; i < poolSize; i++)
            if (createObject is not null) free.Push(createObject());
            else pending.Add(Prefill());
    }

    public T Spawn()
    {
        if (!TryTake(out var taken))
        {
            taken = createObject is null ? throw new InvalidOperationException("This pool makes its objects only in SpawnAsync") : createObject();
            CheckCalibration();
        }
        used.Add(taken);
        return taken;
    }

    public async Task<T> SpawnAsync()
    {
        if (pending.Count > 0)
            try { await Task.WhenAll(pending); }
            finally { pending.Clear(); }                           // otherwise an object whose creation failed would affect later calls
        if (!TryTake(out var taken))
        {
            taken = await (createObjectAsync ?? throw new InvalidOperationException("This pool makes its objects only in Spawn"))();
            CheckCalibration();
        }
        used.Add(taken);
        return taken;
    }

    /// Takes an object that returns to the pool when the scope is disposed.
    public VududuzGenericPoolScope<T> SpawnScoped(out T spawned)
    {
        spawned = Spawn();
        return new(spawned, this);
    }

    /// Gives an object back to the pool. False if it wasn't taken from this pool.
    public bool Despawn(T poolObject)
    {
        if (!used.Remove(poolObject)) return false;
        if (!IsValid(poolObject)) return true;
        despawning?.Invoke(poolObject);
        if (free.Count < poolSize) free.Push(poolObject);
        else destroying?.Invoke(poolObject);
        return true;
    }

    public void DespawnAll()
    {
        foreach (var poolObject in used) Despawn(poolObject);     // a set may be changed in a loop by removing entries
    }

    /// Removes all free objects from the pool. Those in use can still be given back.
    public void Drain()
    {
        while (free.TryPop(out var poolObject))
            if (IsValid(poolObject)) destroying?.Invoke(poolObject);
    }

    public void Dispose() => DespawnAll();

    async Task Prefill() => free.Push(await createObjectAsync!());

    bool TryTake(out T taken)
    {
        while (free.TryPop(out taken!))
            if (IsValid(taken)) return true;
        return false;
    }

    bool IsValid(T poolObject) => isValid?.Invoke(poolObject) ?? true;

    void CheckCalibration()
    {
        if (isCalibrating) VududuzLogger.LogError($"PoolCalibration: Allocating new objects, current poolSize = {poolSize}, consider increasing size.");
    }
}
