/*
 * Hands out components by variant, with one pool per variant that is opened when that variant is
 * first requested. Spawn records which variant an object came from, so Despawn needs only the
 * object to find its pool again. Low memory and the destruction of this component both drain the
 * pools, which stay registered and can be used afterwards.
 */
using Engine;
using Engine.Building;
using Game.Shell;
using Infrastructure.Logging;
using Infrastructure.Pools;
using Infrastructure.Wiring;

namespace Game.Spare;

/// Base class for a pool of several types of objects. Unused ones are children of its object.
public abstract class TemplateVariantPool<TVariant, T> : Component where TVariant : struct, Enum where T : Component
{
    /// <summary>
    /// Used when an entry's poolSize is 0 or less. VariantEntry defaults to 0, so an entry without
    /// a size gets 8.
    /// </summary>
    const int DEFAULT_POOL_SIZE = 8;
    readonly Dictionary<TVariant, VududuzGenericPool<T>> pools = [];
    readonly Dictionary<T, TVariant> spawnedVariantMap = [];
    [Inject] readonly ILowMemoryHandler lowMemoryHandler = null!;

    public required IReadOnlyDictionary<TVariant, VariantEntry<T>> variantEntries { get; init; }

    /// Takes an object of this type from the pool. Null if there is no template for it.
    public T? Spawn(TVariant variant, ISceneElement parent)
    {
        if (EnsurePool(variant) is not { } pool) return null;
        var spawned = pool.Spawn();
        // Despawn relies on this entry to find the pool, and treats an object without one as
        // foreign.
        spawnedVariantMap[spawned] = variant;
        parent.Object.Add(spawned.Object);
        spawned.Object.SetActive(true);
        OnPostSpawn(variant, spawned);
        return spawned;
    }

    public void Despawn(T? spawned, bool shouldDeferToEndOfFrame = false)
    {
        if (spawned is not { IsAlive: true }) return;
        // The entry is removed at once, even if the return is deferred. A second call for the same
        // object therefore only logs a warning and can't return it twice.
        if (!spawnedVariantMap.Remove(spawned, out var variant))
            VududuzLogger.LogWarning($"{GetType().Name}: Releasing a prefab that was not spawned by this pool.");
        else if (shouldDeferToEndOfFrame) Loop.Begin(() => DespawnLater(variant, spawned));
        else pools[variant].Despawn(spawned);
    }

    /// Override it to clear an object before it is returned to the pool.
    protected virtual void OnTemplateDespawning(T spawned) { }
    protected virtual void OnPostSpawn(TVariant variant, T spawned) { }

    protected override void OnCreate() => Listen(() => lowMemoryHandler.LowMemoryFired += Drain, () => lowMemoryHandler.LowMemoryFired -= Drain);

    protected override void OnDestroy() => Drain();

    async Task DespawnLater(TVariant variant, T spawned)
    {
        await Loop.EndOfFrame();
        pools[variant].Despawn(spawned);
    }

    void Drain()
    {
        foreach (var pool in pools.Values) pool.Drain();
    }

    /// <summary>
    /// A variant without a template isn't remembered, so each request for it logs the error again.
    /// </summary>
    VududuzGenericPool<T>? EnsurePool(TVariant variant)
    {
        if (pools.TryGetValue(variant, out var pool)) return pool;
        if (variantEntries.TryGetValue(variant, out var entry)) return pools[variant] = Open(entry);
        VududuzLogger.LogReportedError($"{GetType().Name}: No prefab configured for variant {variant}");
        return null;
    }

    VududuzGenericPool<T> Open(VariantEntry<T> entry) => new(
        entry.poolSize > 0 ? entry.poolSize : DEFAULT_POOL_SIZE,
        createObject: () => entry.template.Create(this, isActive: false),
        despawning: TakeBack,
        isValid: spawned => spawned.IsAlive,
        lazyInit: true,
        destroying: spawned => spawned.Object.Destroy());

    void TakeBack(T spawned)
    {
        // The object is moved under this one before the hook runs, so an override already sees it
        // detached from its former parent.
        Object.Add(spawned.Object);
        OnTemplateDespawning(spawned);
    }
}

public sealed record VariantEntry<T>(TemplateInstantiator<T> template, int poolSize = 0) where T : Component;
