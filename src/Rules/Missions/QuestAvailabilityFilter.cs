using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Identity;
using Game.Players;
using Infrastructure.Clocks;

namespace Game.Missions;

/// Determines which quests can be offered to the player today.
public sealed class QuestAvailabilityFilter(
    ILocalPlayerProvider players, IUnlockConditionsManager unlockConditionsManager, IEpisodeMapLookupService stages, ITimeProvider timeProvider,
    ILocalArenaPlayerProvider? online = null)
{
    bool IsEvenDay => timeProvider.Now.Day % 2 == 0;

    /// False for quests about guild bosses if the player has no guild. They would make the reward for completing all quests impossible.
    public bool IsPossible(SideQuestData quest) =>
        quest.questID != MissionType.CountFinishGuildBossFight || !SideQuestData.ALL_QUESTS_TYPES.Contains(quest.type)
            || online?.LocalArenaPlayer is not { HasGuild: false };

    /// True if the quest can be offered today. Quests without conditions always can.
    public bool IsQuestEligible(SideQuestData quest)
    {
        if (!IsPossible(quest)) return false;
        if (quest.questAvailability is not { } when || !IsFiltered(when) || players.LocalPlayer is not { } player) return true;
        if (when.dailyAvailability != DailyAvailability.EveryDay && IsEvenDay != (when.dailyAvailability == DailyAvailability.EvenDay)) return false;
        return !when.isConditional || when.targetCount switch
        {
            ConditionTargetCount.CompletedStage => !string.IsNullOrEmpty(when.stageToCompleteId)
                && player.data.GetSagaProgressData(SagaDifficulty.Normal).DidCompleteStage(when.stageToCompleteId),
            ConditionTargetCount.FeatureUnlocked => unlockConditionsManager.IsUnlocked(when.unlockItemType),
            ConditionTargetCount.PlayerLevelRange => Compare(when, when.levelsRange?.InRange(player.Level) == true ? 1 : 0),
            var count => Compare(when, player.data.GetStoryStagesCount(stages, didComplete: count == ConditionTargetCount.CompletedStages,
                shouldStageBeUnlocked: count == ConditionTargetCount.UncompletedStages, SagaDifficulty.Normal)),
        };
    }

    /// The quests that can be offered, and those that are shown as locked.
    public (List<SideQuestData> Available, List<SideQuestData> Locked) GetAvailableQuests(IEnumerable<SideQuestData> pool)
    {
        var quests = pool.Where(quest => quest.questAvailability?.isMetadataOnly != true).ToLookup(IsQuestEligible);
        return ([.. quests[true]], [.. quests[false].Where(quest => quest.questAvailability!.shouldAlwaysShow)]);
    }

    public static bool IsFiltered(QuestAvailability? when) => when is { targetCount: not (ConditionTargetCount.None or ConditionTargetCount.Artifacts) };

    static bool Compare(QuestAvailability when, int actual) => when.comparator switch
    {
        Comparator.None => true,
        Comparator.Equals => actual == when.desiredCount,
        Comparator.NotEquals => actual != when.desiredCount,
        Comparator.LesserThan => actual < when.desiredCount,
        Comparator.GreaterThan => actual > when.desiredCount,
        Comparator.LesserThanEquals => actual <= when.desiredCount,
        Comparator.GreaterThanEquals => actual >= when.desiredCount,
        _ => throw new ArgumentOutOfRangeException(nameof(when), when.comparator, null),
    };
}
