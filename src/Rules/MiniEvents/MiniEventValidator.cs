/*
 * Checks the mini event definitions and returns a readable message for each mistake found.
 * Mistakes runs MistakesOf for each definition and then looks for types that are used twice. Two
 * local functions follow the dependencies between events: WaitsFor searches for circles, and
 * LevelAtStart estimates the lowest player level at which an event can begin.
 */
using Game.Missions;
using Game.Players.Levels;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.MiniEvents;

/// Checks the definitions of the mini events, for example that each has quests and a reward for all of them, and that its quests are possible when it begins.
sealed class MiniEventValidator(Rows<MiniEventDataObject> events, IGameStaticDataContainer content) : IContentValidator
{
    /// The minimum level of players who take part in the mini events of a season.
    const int LevelInSeasons = 26;

    /// <summary>
    /// Definitions without quests all have the default type, so two of them are also reported here
    /// as having the same type.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. events.Values.SelectMany(one => MistakesOf(one).Select(mistake => $"mini-events/events.json: {one.Name}: {mistake}")),
        .. events.Values.GroupBy(one => one.Type).Where(group => group.Count() > 1).Select(group => $"mini-events/events.json: several are called {group.Key}"),
    ];

    IEnumerable<string> MistakesOf(MiniEventDataObject one)
    {
        if (!one.Type.IsMiniEventType() || one.Missions is not { Missions.Count: > 0, CompleteAllMissionsConfig.Rewards.Count: > 0 })
            yield return "it needs a type of its own, quests and a great prize";
        if (one.TriggerCondition == MiniEventTriggerCondition.StageCompleted && !content.Campaign.Stages.ContainsKey(one.StageId ?? ""))
            yield return $"there is no stage \"{one.StageId}\"";
        if (WaitsFor(one.Type, [])) yield return "it waits for itself";
        else
            foreach (var mission in one.Missions?.Missions ?? [])
                if (mission.missionType.Place() is { } feature && PlayerLevelTable.LevelOf(feature) > LevelAtStart(one))
                    yield return $"{mission.missionType} can't be done yet when it begins: {feature} opens later";
        foreach (var offer in one.OfferDatas.Where(offer => !offer.IsMiniEventOffer)) yield return $"the offer {offer.uniqueId} would lie in the shop";
        foreach (var offer in one.OfferDatas.Where(offer => offer.conditionType == default)) yield return $"the offer {offer.uniqueId} would never begin";

        // Takes the highest of the event's own level and those of the events it waits for. An
        // event for level 10 that waits for one for level 15 begins at 15 at the earliest. Stages
        // and buildings give no level, so they count as 0.
        int LevelAtStart(MiniEventDataObject miniEvent) => Math.Max(
            miniEvent.TriggerCondition switch
            {
                MiniEventTriggerCondition.PlayerLevelReached => miniEvent.PlayerLevel,
                MiniEventTriggerCondition.FeatureUnlocked => PlayerLevelTable.LevelOf(miniEvent.UnlockedFeature),
                MiniEventTriggerCondition.SeasonControlled => LevelInSeasons,
                _ => 0,
            },
            events.Values.Where(before => miniEvent.DependentMiniEventTypes.Contains(before.Type)).Select(LevelAtStart).DefaultIfEmpty().Max());

        // Follows the dependencies until it meets the type of the checked event again. If A waits
        // for B and B for A, the search goes from A to B and finds A. The set of seen types stops
        // it in circles that don't contain the checked event.
        bool WaitsFor(SideQuestType type, HashSet<SideQuestType> seen) =>
            seen.Add(type) && events.Values.Where(other => other.Type == type)
                .SelectMany(other => other.DependentMiniEventTypes).Any(before => before == one.Type || WaitsFor(before, seen));
    }
}
