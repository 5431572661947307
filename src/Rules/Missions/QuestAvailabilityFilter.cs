/*
 * Splits a pool of quests into those on offer and those shown as locked. Each quest passes through
 * IsPossible, then the rule for even and odd days, then the check chosen by its targetCount, where
 * numeric checks end in Compare. Nothing is cached, so the answer follows the clock and the
 * player's progress at the time of the call.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Identity;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Missions;

/// Determines which quests can be offered to the player today.
public sealed class QuestAvailabilityFilter(
    ILocalPlayerProvider players, IUnlockConditionsManager unlockConditionsManager, IEpisodeMapLookupService stages, ITimeProvider timeProvider,
    ILocalArenaPlayerProvider? arenaPlayers = null)
{
    /// <summary>
    /// Uses the day of the month, so the 31st and the 1st after it are both odd.
    /// </summary>
    bool IsEvenDay => timeProvider.Now.Day % 2 == 0;

    /// False for quests about guild bosses if the player has no guild. They would make the reward for completing all quests impossible.
    public bool IsPossible(SideQuestData quest) =>
        quest.questID != MissionType.CountFinishGuildBossFight || !SideQuestData.ALL_QUESTS_TYPES.Contains(quest.type)
            || arenaPlayers?.LocalArenaPlayer is not { HasGuild: false };

    /// True if the quest can be offered today. Quests without conditions always can.
    public bool IsQuestEligible(SideQuestData quest)
    {
        if (!IsPossible(quest)) return false;
        // Before a player is loaded, conditions can't be checked and the quest counts as eligible.
        if (quest.questAvailability is not { } availability || !IsFiltered(availability) || players.LocalPlayer is not { } player) return true;
        // On the 14th IsEvenDay is true: EvenDay gives true != true and passes, while a quest for
        // odd days gives true != false and is rejected.
        if (availability.dailyAvailability != DailyAvailability.EveryDay && IsEvenDay != (availability.dailyAvailability == DailyAvailability.EvenDay))
            return false;
        // The level range becomes 1 inside and 0 outside or without a range, so Equals with a
        // desiredCount of 1 demands a level within it.
        return !availability.isConditional || availability.targetCount switch
        {
            ConditionTargetCount.CompletedStage => !string.IsNullOrEmpty(availability.stageToCompleteId)
                && player.data.GetSagaProgressData(SagaDifficulty.Normal).DidCompleteStage(availability.stageToCompleteId),
            ConditionTargetCount.FeatureUnlocked => unlockConditionsManager.IsUnlocked(availability.unlockItemType),
            ConditionTargetCount.PlayerLevelRange => Compare(availability, availability.levelsRange?.InRange(player.Level) == true ? 1 : 0),
            var count => Compare(availability, player.data.GetStoryStagesCount(stages, didComplete: count == ConditionTargetCount.CompletedStages,
                shouldStageBeUnlocked: count == ConditionTargetCount.UncompletedStages, SagaDifficulty.Normal)),
        };
    }

    /// The quests that can be offered, and those that are shown as locked.
    public (List<SideQuestData> Available, List<SideQuestData> Locked) GetAvailableQuests(IEnumerable<SideQuestData> pool)
    {
        // Quests marked as metadata only appear in neither list. The lookup keeps the order of the
        // pool and gives an empty sequence for a missing key.
        var quests = pool.Where(quest => quest.questAvailability?.isMetadataOnly != true).ToLookup(IsQuestEligible);
        return ([.. quests[true]], [.. quests[false].Where(quest => quest.questAvailability!.shouldAlwaysShow)]);
    }

    /// <summary>
    /// If false, IsQuestEligible skips the day rule as well as the count.
    /// </summary>
    public static bool IsFiltered(QuestAvailability? availability)
        => availability is { targetCount: not (ConditionTargetCount.None or ConditionTargetCount.Artifacts) };

    /// <summary>
    /// The actual count is on the left: with 5 and a desiredCount of 5, LesserThanEquals holds and
    /// LesserThan doesn't. None accepts any count.
    /// </summary>
    static bool Compare(QuestAvailability availability, int actual) => availability.comparator switch
    {
        Comparator.None => true,
        Comparator.Equals => actual == availability.desiredCount,
        Comparator.NotEquals => actual != availability.desiredCount,
        Comparator.LesserThan => actual < availability.desiredCount,
        Comparator.GreaterThan => actual > availability.desiredCount,
        Comparator.LesserThanEquals => actual <= availability.desiredCount,
        Comparator.GreaterThanEquals => actual >= availability.desiredCount,
        _ => throw new ArgumentOutOfRangeException(nameof(availability), availability.comparator, null),
    };
}
