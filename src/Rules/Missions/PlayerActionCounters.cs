using MemoryPack;

namespace Game.Missions;

/// The counters for the quests of a list. The subdivision id distinguishes quests of the same mission type. Without one, the first counter of the type is
/// used.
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

    /// Finds the counter for an action. subdivisionId selects a variant of the action, such as a certain hero rank; if it is null, any variant fits. Null if
    /// the action was never counted.
    PlayerActionCounterData? Find(MissionType questId, string? subdivisionId)
    {
        foreach (var counter in actionCounters)
            if (counter.questId == questId && (string.IsNullOrEmpty(subdivisionId) || counter.subdivisionId == subdivisionId)) return counter;
        return null;
    }
}
