using Engine.Typography;
using Game.Analytics;
using Game.Cloud;
using Game.Guides;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.GuildEvents;
using Game.LiveEvents.Panel;
using Game.LiveEvents.Points;
using Game.LiveEvents.Prizes;
using Game.Missions;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using SkiaSharp;

namespace Game.LiveEvents.Info;

/// The data of an event's screen. Its tabs depend on the type of event.
public sealed class LiveEventInfoDialogViewModel(
    LiveEventRewardsGridViewModel.Factory grids, GuildMilestonesGridViewModel.Factory guildGrids,
    ILiveEventsManager liveEvents, IGuildEventsManager guildEvents,
    IDeckCardRewardManager decks, IInternetConnectionManager connection,
    EventsGuideDataObject guides, GameEconomyDataObject economy, IAnalyticsManager analytics)
{
    public LiveEventsPanelViewModel Panel { get; private set; } = null!;
    public LiveEventRewardsGridViewModel LiveEventRewardsGridViewModel { get; private set; } = null!;

    /// The rewards that the guild reaches together. Null if the event isn't for guilds.
    public GuildMilestonesGridViewModel? GuildMilestonesGridViewModel { get; private set; }

    public LiveEvent LiveEvent => Panel.LiveEvent;
    public GuideDataObject? Guide => guides.GetGuideData(LiveEvent.MissionType);
    public int AvailableDeckCardFlipsCount => Panel.IsDeck ? decks.GetUnclaimedRewards(LiveEvent.Data) : 0;
    public bool IsConnected => connection.IsConnectedToInternet;
    public bool IsOfflineWarningVisible => !IsConnected && (LiveEvent.IsTournament || liveEvents.AllLiveEvents.Count == 0);

    /// The tabs in their order. The first one is initially selected.
    public IReadOnlyList<EventDialogTabKind> Pages =>
    [
        .. LiveEvent.IsGuildEvent ? [EventDialogTabKind.Guild, EventDialogTabKind.Members] : LiveEvent.IsTournament
            ? [EventDialogTabKind.Leaderboard] : Panel.IsDeck ? [EventDialogTabKind.Cards] : Array.Empty<EventDialogTabKind>(),
        EventDialogTabKind.Rewards,
        EventDialogTabKind.Rules,
        .. Guide is null ? Array.Empty<EventDialogTabKind>() : [EventDialogTabKind.Guide],
    ];

    public IReadOnlyList<RulesHelpSectionData> HelpSections
    {
        get
        {
            var rules = LiveEvent.GetRules();
            if (rules is DragonSummonEventRules dragons) dragons.DragonUpgradeCosts = economy.dragonUpgradeCosts;
            if (rules is null)
                VududuzLogger.LogReportedErrorOnce($"Unexpected, missing help sections for event with MissionType=`{LiveEvent.MissionType}`",
                    $"{LiveEvent.MissionType}");
            return rules?.HelpSections ?? [];
        }
    }

    public string RulesFooter => Panel.IsDeck ? GameConsts.LiveEvents.DeckEventDisclaimerRule() : "";

    public string GuildPointsText => "LiveEvents.Guild.Bar.GuildPoints".Translate(("points", guildEvents.GetGuildTotal(LiveEvent).ToGameString()));

    /// The heading of the personal points. Null if the event has no guild points.
    public string? GuildPersonalPointsText => !LiveEvent.IsGuildEvent ? null
        : "LiveEvents.Guild.Bar.PersonalPoints".Translate(("points", $"{Panel.Scores.Points.ToGameString()} / {Panel.Scores.Cap.ToGameString()}"));

    public string GuildMinContributionTooltip
        => "LiveEvents.Guild.Bar.MinContributionTooltip".Translate(("points", LiveEvent.MinGuildContribution.ToGameString()));

    /// The text with the points that the player has contributed to the guild's event. The points have the colour missingColor if they are too few for the
    /// guild's rewards.
    public string GetGuildContributionText(SKColor missingColor)
    {
        var points = $"{guildEvents.GetMyContribution(LiveEvent).ToGameString()}/{LiveEvent.MinGuildContribution.ToGameString()}";
        return "LiveEvents.Guild.Bar.Contribution".Translate(
            ("points", guildEvents.HasMetMinContribution(LiveEvent) ? points : points.WithHTMLColor(missingColor)));
    }

    /// Sets the live event that the dialog shows, and records that the player has seen it. Dragon tournaments aren't recorded, so that they are announced
    /// every time.
    public void Init(LiveEventsPanelViewModel panel)
    {
        if (panel == Panel) return;
        Panel = panel;
        LiveEventRewardsGridViewModel = grids.Create(LiveEvent);
        GuildMilestonesGridViewModel = LiveEvent.IsGuildEvent ? guildGrids.Create(LiveEvent) : null;
        if (LiveEvent.MissionType != MissionType.DragonSummonTournament) LiveEvent.DidShowDialog = true;
    }

    public bool HasBadge(EventDialogTabKind page) => page switch
    {
        EventDialogTabKind.Rewards => !Panel.IsDeck && LiveEventRewardsGridViewModel.HasUnclaimedRewards,
        EventDialogTabKind.Guild => GuildMilestonesGridViewModel?.HasUnclaimedRewards == true,
        _ => false,
    };

    public void ReportViewed(EventDialogTabKind page)
    {
        if (page == EventDialogTabKind.Guide) analytics.ReportViewGuide(LiveEvent.DisplayName ?? "", "EventScreen");
        else if (LiveEvent.IsGuildEvent && page.ReportName is { } name)
            analytics.ReportGuildEventTabViewed(LiveEvent.Id, LiveEvent.MissionType, name, guildEvents.CurrentGuildId is not null);
    }
}

public enum EventDialogTabKind { Rewards, Rules, Leaderboard, Guide, Cards, Guild, Members }

public static class EventTabNameExtensions
{
    extension(EventDialogTabKind page)
    {
        /// The tab's name in analytics. Null if it isn't reported.
        public string? ReportName => page switch
        {
            EventDialogTabKind.Rewards => "Personal",
            EventDialogTabKind.Rules => "Rules",
            EventDialogTabKind.Guild => "Guild",
            EventDialogTabKind.Members => "Members",
            _ => null,
        };

        public string NameIn(LiveEvent liveEvent) => page switch
        {
            EventDialogTabKind.Rewards => liveEvent.IsGuildEvent ? "LiveEvents.Guild.Tab.Personal" : "LiveEventsScreen.TabRewards",
            EventDialogTabKind.Rules => "LiveEventsScreen.TabRules",
            EventDialogTabKind.Leaderboard => "ArenaScreen.Tab.Leaderboard",
            EventDialogTabKind.Guide => "LiveEventsScreen.TabGuide",
            EventDialogTabKind.Cards => "LiveEvents.Cards",
            EventDialogTabKind.Guild => "LiveEvents.Guild.Tab.Guild",
            _ => "LiveEvents.Guild.Tab.Members",
        };
    }
}
