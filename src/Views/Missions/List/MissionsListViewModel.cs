using Engine;
using Game.Ads;
using Game.Characters;
using Game.Completion;
using Game.Home;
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

/// The quests of one list, and what the player does with them. Each screen has its own.
public sealed class MissionsListViewModel(IPlayerSideQuestManager quests, MissionRewardClaimer claims, QuestNavigator guide, ILocalPlayerProvider players,
    IPlayerDailyDataManager day, IAdsManager ads, IInfoTooltipManager tooltips, ICompletionScreenPayloadCreator payloads,
    MainScreenNotificationHelper notifications, ISummonAnimationUIController reveals, IProjectContextSignalBus signals, FrameLoop loop)
{
    /// Until then the claimed row shows itself off.
    const float ClaimRefreshDelay = .8f;

    readonly List<SideQuest> activeQuests = [];

    /// True after a new day or chapter, or after the great prize, when the list begins at its top again.
    public event Action<bool>? OnQuestsUpdated;

    public event Action<SideQuest, IReadOnlyList<PlayerReward>>? OnQuestClaimed;

    /// What all quests together have brought, and whether it has still to be shown.
    public event Action<IReadOnlyList<PlayerReward>, bool>? OnAllQuestsClaimed;

    public event Action? OnSelectDefaultTab;

    public SideQuestType QuestType { get; set; } = SideQuestType.DailyTemplate;

    /// The same list each time.
    public List<SideQuest> Quests => quests.GetActiveSideQuests(QuestType, activeQuests);

    public IReadOnlyList<CompleteAllMissionsConfig> CompleteAllMissionsConfigs => quests.GetCompleteAllMissionsConfig(QuestType);

    /// The other lists begin anew with their great prize.
    public bool DidClaimCompleteAllMissions
        => QuestType == SideQuestType.DailyTemplate && players.LocalPlayer?.data.dailyData.isCompleteAllQuestsClaimed == true;

    public TimerVisuals.TimerGetSeconds? GetTimerSeconds => QuestType == SideQuestType.DailyTemplate ? () => day.secondsToRefresh : null;

    /// Of a track.
    public IReadOnlyList<ProgressionSectionModel> Sections =>
        [.. Enumerable.Range(0, quests.GetProgressionSectionsCount(QuestType)).Select(index => quests.GetProgressionModelAt(index, QuestType)!.Value)];

    public bool CanShowNextBatchButton => quests.CanShowNextBatchButton(QuestType);
    public string? ProgressionTitleTerm => quests.GetActiveProgressionTitleTerm(QuestType);

    public (int Claimed, int Total) GetClaimedAndTotalQuestsCount() => (Quests.Count(quest => quest.status == QuestStatus.Claimed), activeQuests.Count);

    /// Something of this list waits to be taken.
    public bool HasCompletedQuests(SideQuestType type) => quests.HasCompletedQuests(type) || quests.HasUnclaimedCompleteAllQuest(type);

    public void HandleOnEnable()
    {
        quests.RefreshLockedQuestsState();
        ads.RequestLoadPlacement(AdPlacements.PLACEMENT_DOUBLE_DAILY_QUEST);
    }

    /// Takes what a finished quest brings, and leads to any other.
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
        else if (guide.WayTo(quest) is { } way) way();
        else VududuzLogger.LogReportedErrorOnce($"Quests unsupported MissionType: {quest.questID} while pressing go button",
            $"QuestUnsupportedGo-{quest.questID}");
    }

    /// A mini event brings that of its quests.
    public void OnCompleteAllMissionsButtonClicked(CompleteAllMissionsConfig? prize = null)
    {
        var player = players.LocalPlayer!;
        HashSet<int> owned = [.. player.AllCharacters.Concat(player.AllDragons).Select(own => own.BaseId)];
        if (claims.ClaimAll(QuestType, prize) is not var (rewards, isDoubled)) return;
        var isDaily = QuestType == SideQuestType.DailyTemplate;
        if (isDaily)
            signals.Fire(new ShowCompletionScreenSignal(
                payloads.CreatePayloadForRewards(rewards, doubleRewardAdPlacement: DoubleRewardAdPlacement.DailyQuest, isDoubled: isDoubled)));
        else OnAllQuestsClaimed?.Invoke(rewards, !ShowSummonAnimationIfNeeded(rewards, owned));
        notifications.ForceCheckNotificationsNeeded();
        OnQuestsUpdated?.Invoke(!isDaily);
    }

    /// Whoever is the great prize of such an event alone is welcomed like a summoned guest.
    bool ShowSummonAnimationIfNeeded(IReadOnlyList<PlayerReward> rewards, IReadOnlySet<int> ownedBefore)
    {
        if (QuestType is not (SideQuestType.MiniEventStarter or SideQuestType.MiniEventDragons)
            || rewards is not [{ AsCharacterBaseData: { } guest } reward] || reward.IsShardReward && !guest.IsDragon) return false;
        var isNew = !ownedBefore.Contains(guest.id);
        reveals.PerformSummonAnimationOnly(new([new(reward, isNew, HadHero: !isNew, Label: null)])).Forget();
        return true;
    }

    /// The day is over.
    public void OnTimerCompleted()
    {
        quests.RefreshQuestListIfNeeded();
        OnQuestsUpdated?.Invoke(true);
    }

    public void HandleOnInfoButtonClicked(SceneObject button, SideQuest quest) =>
        tooltips.ShowTooltipUsingPayload(new(button, new() { Description = quests.GetLocalizedNameAndDescription(quest).Description }));

    public IReadOnlyList<PlayerReward>? CollectProgressionReward(int section) => claims.ClaimSection(section, QuestType);

    /// False as long as something of this chapter isn't taken.
    public bool TrySwitchToNextProgressionBatch()
    {
        if (!claims.TryBeginNextChapter(QuestType)) return false;
        OnQuestsUpdated?.Invoke(true);
        return true;
    }
}
