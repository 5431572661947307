using MemoryPack;

namespace Game.Missions;

/// A request without a subdivision takes the first counter of its mission type, whatever that one's subdivision.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerActionCounters
{
    [MemoryPackOrder(0)] public List<PlayerActionCounterData> actionCounters { get => field ??= []; set; }

    public void AddCounter(MissionType questId, int increment, string? subdivisionId) => GetOrAdd(questId, subdivisionId).count += increment;

    public void SetCounter(MissionType questId, int count, string? subdivisionId) => GetOrAdd(questId, subdivisionId).count = count;

    public int GetActionCount(MissionType questId, string? subdivisionId) => Find(questId, subdivisionId)?.count ?? 0;

    PlayerActionCounterData GetOrAdd(MissionType questId, string? subdivisionId)
    {
        if (Find(questId, subdivisionId) is { } known) return known;
        var counter = new PlayerActionCounterData { questId = questId, subdivisionId = subdivisionId };
        actionCounters.Add(counter);
        return counter;
    }

    /// Asked for every quest whenever somebody looks at it, so it leaves no garbage.
    PlayerActionCounterData? Find(MissionType questId, string? subdivisionId)
    {
        foreach (var counter in actionCounters)
            if (counter.questId == questId && (string.IsNullOrEmpty(subdivisionId) || counter.subdivisionId == subdivisionId)) return counter;
        return null;
    }
}
