namespace Game.Missions;

/// A list that is drawn anew from its table: a day's at midnight, that of a week or a month when its great prize is taken, and never by the calendar.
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

    /// Drops quests that are gone from the tables, or need a guild that the player has left: the list's great prize would be out of reach.
    /// Those that are done already are still paid.
    void DropLostQuests()
    {
        foreach (var quest in Quests.FindAll(quest => quest.status == QuestStatus.InProgress
            && (MissionOf(quest) is null || !Services.Availability.IsPossible(quest.data))))
        {
            var place = Record.Quests.IndexOf(quest.data);        // what is done has moved up in the list
            Quests.Remove(quest);
            Record.Quests.RemoveAt(place);
            Record.QuestsProgress.RemoveAt(place);
        }
    }
}
