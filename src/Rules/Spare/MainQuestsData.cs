/*
 * Holds the story quests and hands out those that pass the minimum version filter, as a list or by
 * id.
 */
using Game.Missions.Stories;
using Infrastructure.Logging;
using Infrastructure.Spare;

namespace Game.Spare;

public sealed class MainQuestsData
{
    readonly MinimumVersionFilteredList<QuestData> minimumVersionFilteredList = new();
    Dictionary<int, QuestData>? byId;

    public IReadOnlyList<QuestData> allQuests { get; init; } = [];
    public IReadOnlyList<QuestData> InitializedQuests => minimumVersionFilteredList.Filter(allQuests);

    public QuestData? QuestById(int id)
    {
        // Built on the first lookup and then reused. Grouping lets the last of several quests with
        // the same id win, where ToDictionary alone would throw.
        byId ??= InitializedQuests.GroupBy(quest => quest.questID).ToDictionary(group => group.Key, group => group.Last());
        if (byId.TryGetValue(id, out var quest)) return quest;
        VududuzLogger.LogError($"Non existant quest id {id}");
        return null;
    }
}
