using Infrastructure.Logging;

namespace Game.Spare;

/// For health values that characters keep from one battle to the next, by the label under which they are saved: the times at which they are refreshed and
/// removed, and how often heroes were revived. Times are Windows file times.
public sealed class PlayerHealthRefreshData
{
    public sealed record HealthLabelTimeData(string label)
    {
        public long refreshTime = DateTime.UnixEpoch.ToFileTimeUtc(), removalTime = DateTime.UnixEpoch.ToFileTimeUtc(), refreshOn;
        public int revivalTimes;
    }

    public List<HealthLabelTimeData> healthRefreshData { get; init; } = [];

    public IReadOnlySet<string> GetExistingLabels() => healthRefreshData.Select(entry => entry.label).ToHashSet();
    public DateTime GetHealthLabelLastRefreshTime(string label) => Find(label) is { } entry ? DateTime.FromFileTime(entry.refreshTime) : DateTime.MinValue;
    public DateTime? GetHealthLabelRefreshOnTime(string label) => Find(label) is { } entry ? DateTime.FromFileTime(entry.refreshOn) : null;
    public int GetReviveCount(string label) => Find(label)?.revivalTimes ?? -1;
    public void ResetRevivalsCount(string label) => Find(label)?.revivalTimes = 0;
    public void AddRefreshOnDateForHealthLabel(string label, long refreshOn) => FindOrAdd(label).refreshOn = refreshOn;

    public void AddOrSetHealthLabelData(string label, long lastRefreshTime, long removalTime)
    {
        var entry = FindOrAdd(label);
        (entry.refreshTime, entry.removalTime) = (lastRefreshTime, removalTime);
    }

    public void IncreaseRevivalTime(string label)
    {
        if (Find(label) is { } entry) entry.revivalTimes++;
        else VududuzLogger.LogError($"Health label {label} not found");
    }

    HealthLabelTimeData? Find(string label) => healthRefreshData.Find(entry => entry.label == label);

    HealthLabelTimeData FindOrAdd(string label)
    {
        if (Find(label) is { } entry) return entry;
        healthRefreshData.Add(new(label));
        return healthRefreshData[^1];
    }
}
