using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Infrastructure.Assets;

/// Loads assets once for several owners. An asset stays loaded as long as one of them uses it.
public sealed class AssetCache<T> where T : class
{
    readonly Dictionary<string, Entry> entries = [];

    /// Raised with the owner's name when an owner releases an asset. Others may still use it.
    public event Action<string, AssetRef<T>>? OnAssetUnloaded;

    /// Loads an asset. onLoaded is called with it, or with null if that fails, immediately if it is already loaded. It also receives the cancellationToken.
    public LoadHandle<T>? LoadAsset(
        string? owner, AssetRef<T>? reference, Action<T?, CancellationToken>? onLoaded = null, CancellationToken cancellationToken = default)
    {
        if (owner is null)
        {
            BugsnagWrapper.Breadcrumb(Environment.StackTrace);
            VududuzLogger.LogReportedErrorOnce("AssetCache: null owner detected, see breadcrumbs", "asset-cache-null-key-add-owner");
            return null;
        }
        if (reference is null) VududuzLogger.LogReportedError("Unexpected null reference!");
        if (reference.IsEmpty()) return null;
        var address = reference!.Address!;
        if (!entries.TryGetValue(address, out var entry) || !entry.Handle.IsValid)
            entries[address] = entry = new(reference, AssetLoader.Load<T>(address));
        Deliver(entry, owner, onLoaded, cancellationToken).Forget();
        return entry.Handle;
    }

    /// Releases the owner's assets, or only those that match.
    public void UnloadAssets(string owner, Predicate<T>? predicateToRemove = null)
    {
        foreach (var entry in entries.Values.Where(entry => entry.Owners.Contains(owner)).ToArray())
            if (predicateToRemove?.Invoke(entry.Handle.Result!) != false) UnloadSingleAsset(owner, entry.Reference);
    }

    public void UnloadSingleAsset(string owner, AssetRef<T> objectRef)
    {
        if (Find(objectRef) is not { } entry || !entry.Owners.Remove(owner)) return;
        if (entry.Owners.Count == 0 && entry.Waiting == 0)
        {
            entry.Handle.Release();
            entries.Remove(objectRef.Address!);
        }
        OnAssetUnloaded?.Invoke(owner, objectRef);
    }

    public bool IsCached(string owner, AssetRef<T> reference) => Find(reference)?.Owners.Contains(owner) == true;
    public bool IsLoaded(AssetRef<T>? reference) => Find(reference)?.Handle.IsGood == true;

    Entry? Find(AssetRef<T>? reference) => reference.IsEmpty() ? null : entries.GetValueOrDefault(reference!.Address!);

    /// Calls the waiting callbacks when an asset has been loaded. A failed one is removed, so that the next request tries again.
    async Task Deliver(Entry entry, string owner, Action<T?, CancellationToken>? onLoaded, CancellationToken token)
    {
        entry.Waiting++;
        await entry.Handle.Done();
        entry.Waiting--;
        if (entry.Handle.IsGood) entry.Owners.Add(owner);
        else if (Find(entry.Reference) == entry) entries.Remove(entry.Reference.Address!);
        try { onLoaded?.Invoke(entry.Handle.Result, token); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(AssetCache<>)); }
    }

    sealed record Entry(AssetRef<T> Reference, LoadHandle<T> Handle)
    {
        public HashSet<string> Owners { get; } = [];

        /// The number of callbacks still to be called. Keeps the asset loaded even if the first of them releases it at once.
        public int Waiting { get; set; }
    }
}
