using Game.Players;

namespace Game.Missions;

public sealed class PlayerActionsCountManager(ILocalPlayerProvider players) : IPlayerActionsCountManager
{
    static readonly SideQuestType[] lists = [.. Enum.GetValues<SideQuestType>().Where(type => type != SideQuestType.Obsolete).Order()];

    public int GetActionCount(MissionType questId, SideQuestType questType, string? subdivisionId = null) =>
        Sets.FirstOrDefault(set => set.type == questType)?.counters.GetActionCount(questId, subdivisionId) ?? 0;

    public void UpdateActionCount(
        MissionType questId, int increment, string? subdivisionId = null, IReadOnlyList<SideQuestType>? excludedSideQuestTypes = null, SideQuestType? specificSideQuestType = null)
    {
        if (increment == 0) return;
        foreach (var set in Sets.Where(set => (specificSideQuestType ?? set.type) == set.type && excludedSideQuestTypes?.Contains(set.type) != true))
            set.counters.AddCounter(questId, increment, subdivisionId);
    }

    public void SetSingleCounterActionCount(MissionType questId, int count, string? subdivisionId = null, SideQuestType? specificSideQuestType = null)
    {
        foreach (var set in Sets.Where(set => (specificSideQuestType ?? set.type) == set.type)) set.counters.SetCounter(questId, count, subdivisionId);
    }

    public void ResetCountersWithPredicate(SideQuestType questType, Func<MissionType, string?, bool> predicate) =>
        Sets.FirstOrDefault(set => set.type == questType)?.counters.actionCounters.RemoveAll(counter => predicate(counter.questId, counter.subdivisionId));

    List<PlayerActionCountersData> Sets
    {
        get
        {
            var sets = players.LocalPlayer?.data.actionCounters ?? [];
            foreach (var type in lists)
                if (!sets.Exists(set => set.type == type))
                    sets.Add(new() { type = type });
            return sets;
        }
    }
}
