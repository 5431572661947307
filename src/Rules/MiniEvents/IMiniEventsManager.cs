using Game.Battles.Map;
using Game.Dungeons;
using Game.Missions;
using Game.Missions.Templates;
using Game.Offers.Panels;
using Game.Rewards;

namespace Game.MiniEvents;

/// Begins and ends mini events.
public interface IMiniEventsManager
{
    /// Those that run now, the one that ends first before the others.
    IReadOnlyList<IMiniEventViewModel> ActiveEventsViewModels { get; }
    event Action? OnActiveEventsChanged;

    void EndMiniEvent(IMiniEventViewModel viewModel);
    bool IsSeasonalMiniEvent(MiniEventDataObject definition);
    IMiniEventViewModel? TryGetViewModelForConfig(MiniEventDataObject eventData);

    /// A boss of a season comes and goes with its mini event.
    bool IsBossHere(RovuvodeType boss) => ActiveEventsViewModels.Any(one => one.SeasonalBossType == boss);
}

/// What waits behind a bubble.
public enum MiniEventBadge { Exclamation, Reward }

/// A mini event as the player meets it.
public interface IMiniEventViewModel
{
    SideQuestType Type { get; }
    string LocalizedTitle { get; }
    string LocalizedDescription { get; }
    string BubbleIcon { get; }
    BattleScenery Scenery { get; }
    string Host { get; }

    MiniEventBadge? MiniEventQuestsNotificationType { get; }
    MiniEventBadge? BubbleNotificationType { get; }
    MiniEventBadge? StickerAlbumNotificationType { get; }
    MiniEventBadge? SeasonalBossNotificationType { get; }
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

    /// None where it has no boss.
    RovuvodeType? SeasonalBossType { get; }
    bool DidVisitSeasonalBoss { get; }
    void MarkSeasonalBossVisited();
    string PlayModePanelSprite { get; }

    IReadOnlyList<IOfferPanelViewModel> OfferPanelViewModels { get; }

    /// Whether such a reward can still be won in the event.
    bool HasUnclaimedMatchingRewards(Predicate<PlayerReward>? isWanted);

    /// Opens it.
    void OnBubbleClicked();
    void OnTooltipClicked();

    event Action? OnRefreshNeeded;
    event Action? OnHideTooltipNeeded;
}
