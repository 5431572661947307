using Engine;
using Game.Ads;
using Game.Characters;
using Game.Completion;
using Game.Home;
using Game.MiniEvents;
using Game.Missions.Going;
using Game.Missions.Templates;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Screens.Tooltips;
using Game.Summons.Reveal;
using Game.Widgets.Timers;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Missions.List;

/// The list of quests on a screen, with the player's actions, such as claiming a reward. Each screen has its own instance.
public sealed class MissionsListViewModel(IPlayerSideQuestManager quests, MissionRewardClaimer claims, QuestNavigator navigator, ILocalPlayerProvider players,
    IPlayerDailyDataManager day, IAdsManager ads, IInfoTooltipManager tooltips, ICompletionScreenPayloadCreator payloads,
    MainScreenNotificationHelper notifications, ISummonAnimationUIController summonAnimations, IProjectContextSignalBus signals, FrameLoop loop)
{
    /// The delay in seconds before the list of quests is updated after a claim, so that the claimed quest's animation can end.
    const float ClaimRefreshDelay = .8f;

    readonly List<SideQuest> activeQuests = [];

    /// Raised when the quests have changed. True if the list must scroll to its start, for example on a new day.
    public event Action<bool>? OnQuestsUpdated;

    public event Action<SideQuest, IReadOnlyList<PlayerReward>>? OnQuestClaimed;

    /// Raised when the player has claimed the reward for completing all quests of the list. Passes the rewards, and whether they are still to be animated.
    public event Action<IReadOnlyList<PlayerReward>, bool>? OnAllQuestsClaimed;

    public event Action? OnSelectDefaultTab;

    public SideQuestType QuestType { get; set; } = SideQuestType.DailyTemplate;

    /// The active quests of the selected list, for example the daily ones. Always returns the same list object.
    public List<SideQuest> Quests => quests.GetActiveSideQuests(QuestType, activeQuests);

    public IReadOnlyList<CompleteAllMissionsConfig> CompleteAllMissionsConfigs => quests.GetCompleteAllMissionsConfig(QuestType);

    /// True if the reward for all daily quests was claimed. Other lists restart when theirs is claimed.
    public bool DidClaimCompleteAllMissions
        => QuestType == SideQuestType.DailyTemplate && players.LocalPlayer?.data.dailyData.isCompleteAllQuestsClaimed == true;

    public TimerVisuals.TimerGetSeconds? GetTimerSeconds => QuestType == SideQuestType.DailyTemplate ? () => day.secondsToRefresh : null;

    /// The sections of the progression track, a series of quests that are unlocked one after another.
    public IReadOnlyList<ProgressionSectionModel> Sections =>
        [.. Enumerable.Range(0, quests.GetProgressionSectionsCount(QuestType)).Select(index => quests.GetProgressionModelAt(index, QuestType)!.Value)];

    public bool CanShowNextBatchButton => quests.CanShowNextBatchButton(QuestType);
    public string? ProgressionTitleTerm => quests.GetActiveProgressionTitleTerm(QuestType);

    public (int Claimed, int Total) GetClaimedAndTotalQuestsCount() => (Quests.Count(quest => quest.status == QuestStatus.Claimed), activeQuests.Count);

    /// True if there are rewards to claim in this list.
    public bool HasCompletedQuests(SideQuestType type) => quests.HasCompletedQuests(type) || quests.HasUnclaimedCompleteAllQuest(type);

    public void HandleOnEnable()
    {
        quests.RefreshLockedQuestsState();
        ads.RequestLoadPlacement(AdPlacements.PLACEMENT_DOUBLE_DAILY_QUEST);
    }

    /// Claims the reward of a completed quest, or leads to where the quest can be done.
    public void OnListItemActionButtonClicked(SideQuest quest)
    {
        if (quest.status != QuestStatus.Completed)
        {
            HandleGoButtonNavigation(quest);
            return;
        }
        if (claims.Claim(quest) is not { } rewards) return;
        OnQuestClaimed?.Invoke(quest, rewards);
        loop.Later(ClaimRefreshDelay, () => OnQuestsUpdated?.Invoke(false), unscaled: true);
    }

    public void HandleGoButtonNavigation(SideQuest quest)
    {
        if (quest.questID is MissionType.CompleteAllDailyQuests or MissionType.CountBattlePassCompleteAllDailyQuests
            && OnSelectDefaultTab is { } select) select();
        else if (navigator.ActionFor(quest) is { } navigate) navigate();
        else VududuzLogger.LogReportedErrorOnce($"Quests unsupported MissionType: {quest.questID} while pressing go button",
            $"QuestUnsupportedGo-{quest.questID}");
    }

    /// Claims the reward for completing all quests of the list, or of a mini event.
    public void OnCompleteAllMissionsButtonClicked(IMiniEventViewModel? miniEvent = null)
    {
        var player = players.LocalPlayer!;
        HashSet<int> owned = [.. player.AllCharacters.Concat(player.AllDragons).Select(own => own.BaseId)];
        if (claims.ClaimAll(QuestType, miniEvent) is not var (rewards, isDoubled)) return;
        var isDaily = QuestType == SideQuestType.DailyTemplate;
        if (isDaily)
            signals.Fire(new ShowCompletionScreenSignal(
                payloads.CreatePayloadForRewards(rewards, doubleRewardAdPlacement: DoubleRewardAdPlacement.DailyQuest, isDoubled: isDoubled)));
        else OnAllQuestsClaimed?.Invoke(rewards, !ShowSummonAnimationIfNeeded(rewards, owned));
        notifications.ForceCheckNotificationsNeeded();
        OnQuestsUpdated?.Invoke(!isDaily);
    }

    /// Shows a summoning animation if the reward from the mini event for new players, or from the one about dragons, is a single character. True if it was
    /// shown.
    bool ShowSummonAnimationIfNeeded(IReadOnlyList<PlayerReward> rewards, IReadOnlySet<int> ownedBefore)
    {
        if (QuestType is not (SideQuestType.MiniEventStarter or SideQuestType.MiniEventDragons)
            || rewards is not [{ AsCharacterBaseData: { } hero } reward] || reward.IsShardReward && !hero.IsDragon) return false;
        var isNew = !ownedBefore.Contains(hero.id);
        summonAnimations.PerformSummonAnimationOnly(new([new(reward, isNew, HadHero: !isNew, Label: null)])).Forget();
        return true;
    }

    /// Called when the time for the quests in this list is over, for example at the end of the day. Replaces them by new ones.
    public void OnTimerCompleted()
    {
        quests.RefreshQuestListIfNeeded();
        OnQuestsUpdated?.Invoke(true);
    }

    public void HandleOnInfoButtonClicked(SceneObject button, SideQuest quest) =>
        tooltips.ShowTooltipUsingPayload(new(button, new() { Description = quests.GetLocalizedNameAndDescription(quest).Description }));

    public IReadOnlyList<PlayerReward>? CollectProgressionReward(int section) => claims.ClaimSection(section, QuestType);

    /// Starts the next chapter of this quest track. False if there are rewards of the current chapter left to claim.
    public bool TrySwitchToNextProgressionBatch()
    {
        if (!claims.TryBeginNextChapter(QuestType)) return false;
        OnQuestsUpdated?.Invoke(true);
        return true;
    }
}
