using Game.Analytics;
using Game.Currencies;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Going;
using Game.Missions.List;
using Game.Offers.Panels;
using Game.Players.Seasons;
using Game.Rewards;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.MiniEvents;

/// The content of a mini event's screen, and the rewards that the player claims there.
public sealed class MiniEventScreenViewModel
{
    readonly IPlayerSideQuestManager quests;
    readonly MissionsListViewModel missions;
    readonly IAnalyticsManager analytics;
    readonly IRovuvodeDefinitionModelProvider dungeons;
    readonly ISeasonManager seasons;
    readonly IProjectContextSignalBus signals;

    /// Creates the content of a mini event's screen. `missions` must not be shared with other screens.
    public MiniEventScreenViewModel(IPlayerSideQuestManager quests, MissionsListViewModel missions, IAnalyticsManager analytics,
        IRovuvodeDefinitionModelProvider dungeons, ISeasonManager seasons, IProjectContextSignalBus signals)
    {
        (this.quests, this.missions, this.analytics, this.dungeons, this.seasons, this.signals) = (quests, missions, analytics, dungeons, seasons, signals);
        missions.OnQuestsUpdated += _ => OnRefreshRequired?.Invoke();
        missions.OnQuestClaimed += HandleOnQuestClaimed;
    }

    public event Action? OnRefreshRequired;
    public event Action<SideQuest, IReadOnlyList<PlayerReward>>? OnClaimed;

    public event Action<IReadOnlyList<PlayerReward>, bool>? OnAllQuestsClaimed
    {
        add => missions.OnAllQuestsClaimed += value;
        remove => missions.OnAllQuestsClaimed -= value;
    }

    public IMiniEventViewModel MiniEvent { get; private set; } = null!;
    public MiniEventTabType SelectedTab { get; set; }

    /// The tabs from left to right.
    public IReadOnlyList<MiniEventTabType> Tabs =>
    [
        MiniEventTabType.Quests,
        .. HasSeasonalBoss ? [MiniEventTabType.SeasonalBoss] : (MiniEventTabType[])[],
        .. MiniEvent.ShowsStickerAlbum ? [MiniEventTabType.Album] : (MiniEventTabType[])[],
    ];

    /// The link to the schedule of the season to which this event belongs. Empty if there is none.
    public string SeasonScheduleUrl =>
        seasons.CurrentSeason is { } season && season.Config.MiniEventDataObjects.Any(MiniEvent.IsOfData) ? season.Config.ScheduleUrl : "";

    /// The mini event's quests, with claimed ones at the end. They stay visible after the event has ended.
    public IReadOnlyList<SideQuest> ActiveMissions { get; private set; } = [];

    public RovuvodeDefinitionModel? SeasonalBossDefinitionModel { get; private set; }
    public bool HasSeasonalBoss => SeasonalBossDefinitionModel is not null;

    public TopPanelState TopPanelState => SeasonalBossDefinitionModel is { } boss
        ? new([boss.BattleCurrencyType.ToCurrencyBarType()],
            [TopPanelCurrency.Gold, TopPanelCurrency.Diamond])
        { ShowXpBoost = true, RtlShouldHidePlusSign = true }
        : new([], [TopPanelCurrency.Diamond]);

    public string LocalizedTitle
        => (HasSeasonalBoss ? "MiniEvent.Screen.LongEvent.Title" : "minievent.screen.title").Translate(("name", MiniEvent.LocalizedTitle));

    /// The mini event's offers that can still be bought or collected.
    public IReadOnlyList<OfferPanelViewModel> Offers =>
        [.. MiniEvent.OfferPanelViewModels.OfType<OfferPanelViewModel>()
            .Where(offer => !offer.IsExpired && (offer.IsPurchasable || offer.ShouldShowCollectButton))];

    /// True if the player should be warned that the event's offers will disappear when he leaves the screen, because the event has ended.
    public bool ShouldDisplayExitAlertMessage => MiniEvent.WasFinalized && Offers.Count > 0;

    public QuestStatus CompleteAllStatus => MiniEvent.DidClaimCompleteAllMissions ? QuestStatus.Claimed
        : GetClaimedAndTotalQuestsCount() is var (claimed, total) && claimed == total ? QuestStatus.Completed
        : QuestStatus.InProgress;

    public void Init(IMiniEventViewModel miniEvent, MiniEventTabType requestedTab)
    {
        (MiniEvent, missions.QuestType) = (miniEvent, miniEvent.Type);
        SeasonalBossDefinitionModel = miniEvent.SeasonalBossType is { } boss ? dungeons.GetByType(boss) : null;
        SelectedTab = Tabs.Contains(requestedTab) ? requestedTab : MiniEventTabType.Quests;
        RefreshMissions();
    }

    /// Updates the quests of the mini event. After the event has ended, the last ones are kept, since it has no active ones any more.
    public void RefreshMissions()
    {
        if (!MiniEvent.WasFinalized) ActiveMissions = [.. quests.GetActiveSideQuests(MiniEvent.Type, []).OrderBy(quest => quest.status == QuestStatus.Claimed)];
    }

    /// The number of the mini event's quests whose reward was claimed, and of all its quests. Quests with several goals count once for each goal.
    public (int Claimed, int Total) GetClaimedAndTotalQuestsCount() => (
        ActiveMissions.Sum(quest => quest.status == QuestStatus.Claimed ? quest.MaxLevel + 1 : quest.adjustedLevel),
        ActiveMissions.Sum(quest => quest.MaxLevel + 1));

    /// Claims the reward of a completed quest, or leads to where the quest can be done.
    public void MissionClickedHandler(SideQuest quest)
    {
        if (quest.status == QuestStatus.Completed) missions.OnListItemActionButtonClicked(quest);
        else signals.TryFire(new MissionGoPressedSignal(quest.type, quests.GetMissionBySideQuest(quest)));
    }

    public void OnCompleteAllMissionsButtonClicked() => missions.OnCompleteAllMissionsButtonClicked(MiniEvent);

    public MiniEventBadgeKind? GetNotificationTypeForTab(MiniEventTabType tab) => tab switch
    {
        MiniEventTabType.Quests => MiniEvent.MiniEventQuestsNotificationType,
        MiniEventTabType.SeasonalBoss => MiniEvent.SeasonalBossNotificationType,
        MiniEventTabType.Album => MiniEvent.StickerAlbumNotificationType,
        _ => null,
    };

    void HandleOnQuestClaimed(SideQuest quest, IReadOnlyList<PlayerReward> rewards)
    {
        RefreshMissions();
        OnClaimed?.Invoke(quest, rewards);
        analytics.ReportMiniEventMissionCompleted(MiniEvent.AnalyticsName, quest.questID);
    }
}
