using Game.Battles.Map;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Templates;
using Game.Offers.Panels;
using Game.Rewards;

namespace Game.MiniEvents;

/// Starts and ends mini events. A mini event lasts a few days, and has a list of quests about one topic with a final reward.
public interface IMiniEventsManager
{
    /// The mini events that are active now. The one that ends first comes first.
    IReadOnlyList<IMiniEventViewModel> ActiveEventsViewModels { get; }
    event Action? OnActiveEventsChanged;

    void EndMiniEvent(IMiniEventViewModel viewModel);
    bool IsSeasonalMiniEvent(MiniEventDataObject definition);
    IMiniEventViewModel? TryGetViewModelForConfig(MiniEventDataObject eventData);

    /// True if this boss of the season can be fought, which is the case while his mini event runs.
    bool IsBossHere(RovuvodeType boss) => ActiveEventsViewModels.Any(one => one.SeasonalBossType == boss);
}

/// The badge on the icon of a mini event: Reward if an offer or a sticker pack can be collected, Exclamation for other news, such as unclaimed rewards for
/// quests.
public enum MiniEventBadgeKind { Exclamation, Reward }

/// A running mini event for the user interface.
public interface IMiniEventViewModel
{
    SideQuestType Type { get; }
    string LocalizedTitle { get; }
    string LocalizedDescription { get; }
    string BubbleIcon { get; }
    BattleScenery Scenery { get; }
    string Host { get; }

    MiniEventBadgeKind? MiniEventQuestsNotificationType { get; }
    MiniEventBadgeKind? BubbleNotificationType { get; }
    MiniEventBadgeKind? StickerAlbumNotificationType { get; }
    MiniEventBadgeKind? SeasonalBossNotificationType { get; }
    void RefreshNotifications();

    bool ShowsStickerAlbum { get; }
    bool ShouldShowTooltip { get; }
    string TooltipText { get; }
    bool ShouldShowAnnouncement { get; }

    CompleteAllMissionsConfig? CompleteAllMissionsConfig { get; }
    bool DidClaimCompleteAllMissions { get; set; }
    bool ShouldEndWhenAllQuestsClaimed { get; }

    string AnalyticsName { get; }
    bool WasFinalized { get; }
    void MarkAsFinalized();
    DateTime End { get; }
    long GetTimeRemainingSeconds();
    bool IsOfData(MiniEventDataObject data);

    /// The boss that the player can fight while this mini event is running. Null if it has none.
    RovuvodeType? SeasonalBossType { get; }
    bool DidVisitSeasonalBoss { get; }
    void MarkSeasonalBossVisited();
    string PlayModePanelSprite { get; }

    IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels { get; }

    /// True if the player can still win a reward in this mini event that matches the condition. False without a condition.
    bool HasUnclaimedMatchingRewards(Predicate<PlayerReward>? isWanted);

    /// Opens the mini event's screen when the player has clicked its icon in the kingdom.
    void OnBubbleClicked();
    void OnTooltipClicked();

    event Action? OnRefreshNeeded;
    event Action? OnHideTooltipNeeded;
}
