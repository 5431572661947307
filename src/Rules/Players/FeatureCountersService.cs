/*
 * Keeps the counters in the player's data, in one dictionary per feature that is created at the
 * first write. Before the player is loaded, SetCount and AddCount do nothing, while the two resets
 * wait for him.
 */
namespace Game.Players;

/// Saves how often the player has done something, by feature and name: for example the jobs in the forge.
public sealed class FeatureCountersService(ILocalPlayerProvider players) : IFeatureCountersService
{
    const int NOT_READY = -1;

    /// <summary>
    /// A missing feature or id counts as 0; only a missing player gives -1.
    /// </summary>
    public int GetCount(FeatureCounterType feature, string id) =>
        players.LocalPlayer is { } player ? player.data.FeatureCounters.GetValueOrDefault(feature)?.GetValueOrDefault(id) ?? 0 : NOT_READY;

    /// <summary>
    /// Without a player, GetCount returns -1 here, but SetCount then discards the sum, so it is
    /// never stored.
    /// </summary>
    public void AddCount(FeatureCounterType feature, string id, int delta) => SetCount(feature, id, GetCount(feature, id) + delta);

    public void SetCount(FeatureCounterType feature, string id, int value)
    {
        if (players.LocalPlayer?.data.FeatureCounters is not { } counters) return;
        if (!counters.TryGetValue(feature, out var counts)) counters[feature] = counts = [];
        counts[id] = value;
    }

    public void ResetCounter(FeatureCounterType feature, string id) => players.RunWhenLocalPlayerReady(_ => SetCount(feature, id, 0));
    public void ResetAllForFeature(FeatureCounterType feature) => players.RunWhenLocalPlayerReady(player => player.data.FeatureCounters.Remove(feature));
}
