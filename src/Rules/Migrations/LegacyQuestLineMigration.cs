using Game.Missions;
using Game.Missions.Templates;
using Game.Saves;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.Migrations;

/// Converts the current quest of a quest line from an index to a name.
[Table("migrations/quest-lines.json")]
public sealed class LegacyQuestLineMigration
{
    public IReadOnlyList<IReadOnlyList<string>> explore { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<string>> path { get; init; } = [];

    public static void NameActiveQuests(PlayerData player)
    {
        var old = DataLoader.Table<LegacyQuestLineMigration>();
        Name(player, player.exploreProgressionData, SideQuestType.ExploreTemplate, old.explore,
            (section, quest) => section == 0 || section == 1 && quest > 0 ? "" : null);
        Name(player, player.progressionData, SideQuestType.ProgressionTemplate, old.path,
            (section, quest) => section == 3 && quest == old.path[section].Count - 1 ? old.path[section][quest - 1] : null);
    }

    /// Corrects the names under which an older save stores the current quest of a quest line and its counter. Some quests used to count without a name, or
    /// under the name of the previous quest.
    static void Name(
        PlayerData player, PlayerProgressionQuestsData line, SideQuestType type,
        IReadOnlyList<IReadOnlyList<string>> sections, Func<int, int, string?> formerName)
    {
        var (section, quest) = (line.activeSectionIndex, line.activeQuestIndex);
        if (!string.IsNullOrEmpty(line.activeQuestSubdivisionId) || sections.ElementAtOrDefault(section) is not [.., var last] names) return;
        line.activeQuestSubdivisionId = names.ElementAtOrDefault(quest) ?? last;
        if (quest < 0 || quest >= names.Count || formerName(section, quest) is not { } former) return;

        var present = DataLoader.Table<MissionConfigsContainer>().GetProgressionSections(type).ElementAtOrDefault(section)?.Missions.ElementAtOrDefault(quest);
        var counter = player.actionCounters.Find(counterData => counterData.type == type)?.counters.actionCounters
            .Find(counter => counter.questId == present?.missionType && (counter.subdivisionId ?? "") == former);
        if (counter != null) counter.subdivisionId = names[quest];
    }
}
