/*
 * Tracks loaded screens in one list ordered by last use, and marks closed ones for unloading.
 * Showing or hiding a screen moves it to the end of the list. BeginEvictionPass sets the marks
 * from an age limit and a weight limit, ShouldEvict reads them, and EndEvictionPass clears them.
 * Nothing is unloaded here; NotifyScreenUnloaded must report it.
 */
using Game.Shell;
using Game.Shell.Navigation;
using Infrastructure.Clocks;
using Infrastructure.Device;

namespace Game.Screens.Cache;

public sealed class ScreenCacheManager(ITimeProvider timeProvider, IScreenWeightDatabase weights, ISceneNavigationService navigation) : IScreenCacheManager
{
    const double PRE_BATTLE_TTL_FACTOR = .5;
    const float PRE_BATTLE_CAP_FACTOR = .6f;
    readonly List<Entry> entries = [];                            // sorted by last use, the most recently used screen last

    public ScreenEvictionReason CurrentEvictionReason { get; private set; }

    public void NotifyScreenShown(string sceneName) => Touch(sceneName).HiddenAt = null;
    public void NotifyScreenHidden(string sceneName) => Touch(sceneName).HiddenAt = timeProvider.Now;
    public void NotifyScreenUnloaded(string sceneName) => entries.RemoveAll(entry => entry.SceneName == sceneName);

    /// <summary>
    /// The order of the list stays as it is, so the weight limit still picks the least recently
    /// used screens first.
    /// </summary>
    public void ResetHiddenTimestamps()
    {
        foreach (var entry in Hidden()) entry.HiddenAt = timeProvider.Now;
    }

    public void BeginEvictionPass(ScreenEvictionReason reason)
    {
        // Clears the marks of an earlier pass, which would otherwise count as chosen in this one.
        EndEvictionPass();
        CurrentEvictionReason = reason;
        if (reason == ScreenEvictionReason.None) return;
        // Drops screens that were unloaded without a notification, since their weight would push
        // out others.
        entries.RemoveAll(entry => !navigation.IsSceneLoaded(entry.SceneName));
        var (ttl, cap) = Limits(reason);
        foreach (var entry in Hidden()) entry.IsMarked = timeProvider.Now - entry.HiddenAt >= ttl;
        // Goes from the least recently used screen on and adds up the unmarked weight again each
        // time, so marking stops once the rest fits. With weights 1, 1 and .5 and a cap of 2, the
        // total 2.5 marks the first; the remaining 1.5 fits.
        foreach (var entry in Hidden())
            if (Hidden().Where(kept => !kept.IsMarked).Sum(kept => kept.Weight) > cap) entry.IsMarked = true;
    }

    public bool ShouldEvict(string sceneName) => entries.Exists(entry => entry.IsMarked && entry.SceneName == sceneName);

    public void EndEvictionPass()
    {
        CurrentEvictionReason = ScreenEvictionReason.None;
        foreach (var entry in entries) entry.IsMarked = false;
    }

    public ScreenCacheSnapshot GetSnapshot()
    {
        // Outside a pass the reason is None, which gives the full limits for this device.
        var ((ttl, cap), hidden) = (Limits(CurrentEvictionReason), Hidden());
        return new(CurrentEvictionReason, CurrentEvictionReason != ScreenEvictionReason.None,
            ttl, cap, hidden.Sum(entry => entry.Weight), entries.Count, hidden.Length);
    }

    public IReadOnlyList<ScreenCacheEntryInfo> GetEntries() => [.. entries.Select(entry => new ScreenCacheEntryInfo(
        entry.SceneName, entry.Weight, entry.HiddenAt is not null, timeProvider.Now - (entry.HiddenAt ?? timeProvider.Now), entry.IsMarked))];

    (TimeSpan Ttl, float Cap) Limits(ScreenEvictionReason reason)
    {
        var (ttl, cap) = (weights.GetTtlForMemorySize(Memory.Megabytes), weights.GetCapForMemorySize(Memory.Megabytes));
        return reason switch
        {
            ScreenEvictionReason.Forced => (TimeSpan.Zero, 0),
            ScreenEvictionReason.PreBattle => (ttl * PRE_BATTLE_TTL_FACTOR, cap * PRE_BATTLE_CAP_FACTOR),
            _ => (ttl, cap),
        };
    }

    Entry[] Hidden() => [.. entries.Where(entry => entry.HiddenAt is not null)];

    Entry Touch(string sceneName)
    {
        var entry = entries.Find(entry => entry.SceneName == sceneName) ?? new(sceneName, weights.GetWeight(sceneName));
        entries.Remove(entry);
        // An entry with a blank name is returned but not kept, so callers can set HiddenAt on it
        // without effect.
        if (!string.IsNullOrWhiteSpace(sceneName)) entries.Add(entry);
        return entry;
    }

    sealed class Entry(string sceneName, float weight)
    {
        public string SceneName => sceneName;
        public float Weight => weight;

        /// When the screen was hidden. Null while it is visible.
        public DateTime? HiddenAt { get; set; }
        public bool IsMarked { get; set; }
    }
}
