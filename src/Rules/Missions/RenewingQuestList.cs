namespace Game.Missions;

/// A periodic list. Daily quests end at midnight. Weekly and monthly ones end only when the reward for completing all of them is claimed.
public sealed class RenewingQuestList : QuestList
{
    readonly QuestGenerator generator;

    public RenewingQuestList(SideQuestType type, QuestListDependencies services) : base(type, services)
    {
        var table = services.Tables.GetMissionsConfig(type, 0)?.Missions ?? [];
        generator = new(type, [.. GetSideQuestDatas(table).Select(quest => quest.Data)], services.Availability);
        LoadCurrentQuests();
        DropLostQuests();
    }

    public bool IsMissing => Record.Quests.Count == 0 && generator.CanOffer;

    public void Renew()
    {
        Record.IsCompleteAllQuestsClaimed = false;
        Services.Counters.ResetCounters(Type, null, resetAll: true);
        generator.RefreshQuests(Record);
        LoadCurrentQuests();
    }

    public void RefreshLocks()
    {
        DropLostQuests();
        generator.RefreshQuestLockedState(Record);
    }

    public override void Claim(SideQuest quest)
    {
        base.Claim(quest);
        Show(Quests);
    }

    /// Removes quests that no longer exist or require a guild that the player has left, since the reward for completing all quests would be impossible.
    /// Completed ones are kept, so that they can be claimed.
    void DropLostQuests()
    {
        foreach (var quest in Quests.FindAll(quest => quest.status == QuestStatus.InProgress
            && (MissionOf(quest) is null || !Services.Availability.IsPossible(quest.data))))
        {
            var index = Record.Quests.IndexOf(quest.data);        // the displayed list is sorted, but the saved one isn't
            Quests.Remove(quest);
            Record.Quests.RemoveAt(index);
            Record.QuestsProgress.RemoveAt(index);
        }
    }
}
