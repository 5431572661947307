namespace Game.Missions;

/// Selects the quests of a day, a week or a month: all available ones, in the order of their table. Nothing is random.
public sealed class QuestGenerator(SideQuestType questType, IReadOnlyList<SideQuestData> allQuests, QuestAvailabilityFilter filter)
{
    public bool CanOffer => filter.GetAvailableQuests(allQuests) is not ([], []);

    /// Sets the quests from which the next daily, weekly or monthly list is selected.
    public void UpdateQuestsPool(IReadOnlyList<SideQuestData> pool) => allQuests = pool;

    /// Selects those of the given quests that belong to the list that this generator creates, such as the daily or the weekly quests.
    public IReadOnlyList<SideQuestData> FilterByType(IEnumerable<SideQuestData> quests) => [.. quests.Where(quest => quest.type == questType)];

    /// Replaces all quests of a periodic list, such as the daily quests. Locked ones come last.
    public void RefreshQuests(IPlayerPeriodicData record)
    {
        record.Quests.Clear();
        record.QuestsProgress.Clear();
        var (available, locked) = filter.GetAvailableQuests(allQuests);
        foreach (var quest in available) Add(quest, isLocked: false);
        foreach (var quest in locked) Add(quest, isLocked: true);

        void Add(SideQuestData quest, bool isLocked)
        {
            record.Quests.Add(quest.GetMutableCopy());
            record.QuestsProgress.Add(new() { sideQuestId = quest.questID, status = QuestStatus.InProgress, isLocked = isLocked });
        }
    }

    /// Unlocks the quests of a periodic list, such as the daily quests, whose conditions are now met. Unlocked ones are never locked again.
    public void RefreshQuestLockedState(IPlayerPeriodicData record)
    {
        foreach (var (quest, progress) in record.Quests.Zip(record.QuestsProgress))
            if (progress.isLocked) progress.isLocked = !filter.IsQuestEligible(quest);
    }
}
