namespace Game.Missions;

/// Draws the quests of a day, a week or a month: nothing by chance, all that fit in the order of their table.
public sealed class QuestGenerator(SideQuestType questType, IReadOnlyList<SideQuestData> allQuests, QuestAvailabilityFilter filter)
{
    public bool CanOffer => filter.GetAvailableQuests(allQuests) is not ([], []);

    /// The next list is drawn from these.
    public void UpdateQuestsPool(IReadOnlyList<SideQuestData> pool) => allQuests = pool;

    /// Those that may stand in its list.
    public IReadOnlyList<SideQuestData> FilterByType(IEnumerable<SideQuestData> quests) => [.. quests.Where(quest => quest.type == questType)];

    /// The locked ones come last.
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

    /// What was open once stays open.
    public void RefreshQuestLockedState(IPlayerPeriodicData record)
    {
        foreach (var (quest, progress) in record.Quests.Zip(record.QuestsProgress))
            if (progress.isLocked) progress.isLocked = !filter.IsQuestEligible(quest);
    }
}
