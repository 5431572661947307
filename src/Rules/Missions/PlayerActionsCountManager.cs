/*
 * Counts the player's actions in one set of counters for each type of quest list, so that one
 * action can advance several lists. The public methods reach a set through SetOf, which calls Read
 * when the player's saved record is no longer the one last read. Changes go straight into the
 * saved objects; the array only makes them quick to find. Without a player, counts are 0 and
 * updates are dropped.
 */
using Game.Players;

namespace Game.Missions;

public sealed class PlayerActionsCountManager(ILocalPlayerProvider players) : IPlayerActionsCountManager
{
    static readonly SideQuestType[] questTypes = [.. Enum.GetValues<SideQuestType>().Where(type => type != SideQuestType.Obsolete).Order()];

    /// The counters of the player's actions, one set for each type of quest list. Cached from the saved data.
    readonly PlayerActionCounters?[] sets = new PlayerActionCounters?[(int)questTypes.Max() + 1];
    List<PlayerActionCountersData>? record;

    public int GetActionCount(MissionType questId, SideQuestType questType, string? subdivisionId = null)
        => SetOf(questType)?.GetActionCount(questId, subdivisionId) ?? 0;

    public void UpdateActionCount(
        MissionType questId, int increment, string? subdivisionId = null,
        IReadOnlyList<SideQuestType>? excludedSideQuestTypes = null, SideQuestType? specificSideQuestType = null)
    {
        if (increment == 0) return;
        if (specificSideQuestType is { } one) SetOf(one)?.AddCounter(questId, increment, subdivisionId);
        else
        {
            foreach (var type in questTypes)
                if (excludedSideQuestTypes?.Contains(type) != true) SetOf(type)?.AddCounter(questId, increment, subdivisionId);
        }
    }

    public void SetSingleCounterActionCount(MissionType questId, int count, string? subdivisionId = null, SideQuestType? specificSideQuestType = null)
    {
        foreach (var type in questTypes)
            if ((specificSideQuestType ?? type) == type) SetOf(type)?.SetCounter(questId, count, subdivisionId);
    }

    public void ResetCountersWithPredicate(SideQuestType questType, Func<MissionType, string?, bool> predicate) =>
        SetOf(questType)?.actionCounters.RemoveAll(counter => predicate(counter.questId, counter.subdivisionId));

    PlayerActionCounters? SetOf(SideQuestType type)
    {
        var current = players.LocalPlayer?.data.actionCounters;
        // Compares references, not contents, so it is cheap enough for each access.
        if (current != record) Read(current);
        return sets[(int)type];
    }

    void Read(List<PlayerActionCountersData>? newRecord)
    {
        record = newRecord;
        // This must come before the null check, or the sets of the previous record would stay in
        // use.
        Array.Clear(sets);
        if (newRecord is null) return;
        foreach (var type in questTypes)
        {
            // A missing set is added to the saved record itself, so that later counts become part
            // of it.
            if (newRecord.Find(set => set.type == type) is not { } set) newRecord.Add(set = new() { type = type });
            sets[(int)type] = set.counters;
        }
    }
}
