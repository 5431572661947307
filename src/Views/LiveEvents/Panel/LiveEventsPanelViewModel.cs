using Game.Analytics;
using Game.Battles.Map;
using Game.Characters.Definitions;
using Game.Guilds;
using Game.LiveEvents.DeckOfFate;
using Game.LiveEvents.GuildEvents;
using Game.Missions;
using Game.Notifications;
using Game.Passes;
using Game.Rewards;
using Game.Screens.Controllers;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.StaticData.Colors.ColorsLibraryConsts;

namespace Game.LiveEvents.Panel;

public enum GuildPointsFreshness { UpToDate, Refreshing, Offline }

/// A live event, as it is shown in lists and on its own screen. Values are calculated when they are read, and OnRefreshRequired is raised when they have
/// changed.
public sealed class LiveEventsPanelViewModel(LiveEvent liveEvent, LiveEventsPanelViewModel.Factory services)
{
    const float MinShown = .05f;

    readonly SubscriptionSet subscriptionSet = new();
    Action? onRefreshRequired;

    /// Creates the view models of events and provides their services.
    public sealed record Factory(ILiveEventsManager LiveEvents, IGuildEventsManager GuildEvents,
        IDeckCardRewardManager Decks, LiveEventsPanelGoButtonHandler Ways,
        IGuildScreenUIController Guilds, ILiveEventCustomAppearanceDataProvider Looks, LiveEventTypeToIconCollection Icons, IQuestIdSpriteProvider Kinds,
        IProjectContextSignalBus Signals, IAnalyticsManager Analytics, ITimeProvider Clock)
    {
        public LiveEventsPanelViewModel Create(LiveEvent liveEvent) => new(liveEvent, this);
    }

    /// Raised when displayed values of the live event, such as its points, may have changed. The view model only listens to such changes while this event has
    /// handlers.
    public event Action? OnRefreshRequired
    {
        add
        {
            if (onRefreshRequired is null) Subscribe();
            onRefreshRequired += value;
        }
        remove
        {
            onRefreshRequired -= value;
            if (onRefreshRequired is null) subscriptionSet.Dispose();
        }
    }

    public LiveEvent LiveEvent => liveEvent;
    public string Title => liveEvent.DisplayName ?? "";
    public string Description => liveEvent.Description ?? "";
    public BattleScenery Background => liveEvent.Data.background;

    /// The icon for the event's type of mission. Null if the type has none.
    public string? KindIcon => services.Kinds.GetSpriteByQuestId(liveEvent.MissionType);

    /// The icon for the event's points. Tournaments have no theme, so they use the general icon.
    public string PointsIcon => (liveEvent.IsPersonal ? services.Looks.GetPointsIcon(liveEvent.Data) : null)
        ?? services.Icons.GetIconForType(liveEvent.Type) ?? "star";

    public string CountPoints(int points) => (liveEvent.IsPersonal ? services.Looks.GetPointsCountString(liveEvent.Data, points) : null)
        ?? "LiveEventsScreen.Rules.PointsCount".Translate(("pointsCount", points.ToGameString()));

    public bool HasStarted => liveEvent.StartTime.isInPast(services.Clock);
    public bool IsDeck => liveEvent.Data.IsDeckType;

    /// The colour of the border around a live event's panel, as a name in the colours library. Null for events without a border: only guild events and the
    /// event Deck of Fate have one.
    public string? StrokeImageColor => liveEvent.IsGuildEvent ? GUILD_EVENT : IsDeck ? ACTIVE_200 : null;

    /// True if the event hasn't started yet or has ended.
    public bool IsInactiveEventOverlayEnabled => !HasStarted || liveEvent.IsEnded;

    public bool ShouldShowNewIndicator => HasStarted && liveEvent.Progress.IsNew && !liveEvent.IsEnded;
    public bool ShouldShowStandardNotification => HasStarted && !ShouldShowNewIndicator && !ShouldShowJoinGuild && StandardNotificationAmount > 0;

    public int StandardNotificationAmount => IsDeck
        ? services.Decks.GetUnclaimedRewards(liveEvent.Data)
        : liveEvent.Progress.UnclaimedCount + services.GuildEvents.GetClaimableGuildTiersCount(liveEvent);

    /// The text before the time until the event starts or ends.
    public string TimerLeftText => $"{(HasStarted ? "LiveEventsScreen.EndsIn" : "LiveEventsScreen.StartsIn").Translate().With(':')} ";
    public bool ShouldShowTimer => TimerRefreshMethod() >= 1 || liveEvent.IsEnded;

    public (int Cap, int Points) Scores => services.LiveEvents.GetScores(liveEvent);
    public bool ShouldShowJoinGuild => services.GuildEvents.ShouldJoinGuild(liveEvent);
    public bool ShowsGuildProgress => liveEvent.IsGuildEvent && !ShouldShowJoinGuild;

    /// True if the live event's progress bar is visible. False for events in which the player turns cards, since they have their own bar, for completed
    /// events, and for guild events if the player must join a guild first.
    public bool IsSliderVisible => !IsDeck && !ShouldShowCompletedContainer && !ShouldShowJoinGuild;
    public float SliderValue => !IsSliderVisible ? 0 : ShowsGuildProgress ? Share(GuildTotal, GuildFinalTarget) : Share(Scores.Points, Scores.Cap);

    public string PointsText => this switch
    {
        { ShowsGuildProgress: true } => $"{"LiveEvents.Guild.Tab.Guild".Translate().With(':')} "
            + (services.GuildEvents.IsGuildTotalKnown(liveEvent) ? $"{GuildTotal.ToGameString()} / {GuildFinalTarget.ToGameString()}" : "-"),
        { ShouldShowJoinGuild: true } => "LiveEvents.Guild.Panel.JoinGuild".Translate(),
        { IsDeck: false, LiveEvent.IsPersonal: true } =>
            $"{"LiveEventsScreen.Points".Translate().With(':')} {Scores.Points.ToGameString()} / {Scores.Cap.ToGameString()}",
        _ => $"{"LiveEventsScreen.Points".Translate().With(':')} {Scores.Points}",
    };

    /// True if there are two progress bars, one for the guild's points in the event and one for the player's own.
    public bool ShouldShowPersonalPoints => ShowsGuildProgress && liveEvent.PersonalTiers.Count > 0 && !ShouldShowCompletedContainer;
    public float PersonalSliderValue => ShouldShowPersonalPoints ? Share(Scores.Points, Scores.Cap) : 0;
    public string PersonalPointsText => ShouldShowPersonalPoints
        ? $"{"LiveEvents.Guild.Tab.Personal".Translate().With(':')} {Scores.Points.ToGameString()} / {Scores.Cap.ToGameString()}"
        : "";

    public GuildPointsFreshness GuildPointsFreshness => !ShowsGuildProgress || !liveEvent.IsLive ? GuildPointsFreshness.UpToDate
        : !services.GuildEvents.IsOnline ? GuildPointsFreshness.Offline
        : services.GuildEvents.IsFetchingProgress(liveEvent) ? GuildPointsFreshness.Refreshing : GuildPointsFreshness.UpToDate;

    /// True if the player has reached all rewards and, in guild events, the guild has, too.
    public bool ShouldShowCompletedContainer => !IsDeck && liveEvent.IsPersonal && !ShouldShowJoinGuild && Scores.Points >= Scores.Cap
        && (!ShowsGuildProgress || GuildTotal >= GuildFinalTarget);

    int GuildTotal => services.GuildEvents.GetGuildTotal(liveEvent);
    int GuildFinalTarget => liveEvent.GuildTiers is [.., var last] ? last.target : 0;

    public PlayerReward? LastPersonalMilestoneReward => liveEvent.PersonalTiers is [.., { rewards: [var last, ..] }] ? last : null;
    public PlayerReward? FooterMilestoneReward
        => ShowsGuildProgress ? liveEvent.GuildTiers is [.., { rewards: [var last, ..] }] ? last : null : LastPersonalMilestoneReward;

    /// The character that can be won in the live event. Complete ones take precedence over shards, and later rewards over earlier ones. Null if there is
    /// none.
    public CharacterBaseData? EventCharacter
        => field ??= (PrizesFromTheBest.FirstOrDefault(reward => reward.IsCharacterReward) ?? PrizesFromTheBest.FirstOrDefault(reward => reward.IsShardReward))
        ?.AsCharacterBaseData;

    IEnumerable<PlayerReward> PrizesFromTheBest => liveEvent.RankedTiers.SelectMany(tier => tier.rewards ?? [])
        .Concat(liveEvent.GuildTiers.Reverse().SelectMany(tier => tier.rewards ?? []))
        .Concat(liveEvent.PersonalTiers.Reverse().SelectMany(tier => tier.rewards ?? []));

    /// The next character, or shards of one, among the live event's rewards, and the reward's position on the progress bar, from 0 to 1. Null if there is
    /// none before the last reward.
    public (PlayerReward Prize, float Place)? NextCharacter => ShowsGuildProgress
        ? Next(liveEvent.GuildTiers, tier => services.GuildEvents.IsGuildTierReached(liveEvent, tier))
        : Next(liveEvent.PersonalTiers, tier => !liveEvent.Progress.IsInProgress(tier, BattlePassTierRewardType.FreeTier));

    public bool IsEventBoostAvailable => liveEvent.HasValidPaidTier;

    public bool ShouldShowGoButton => liveEvent.IsLive && liveEvent.MissionType != MissionType.SignInEvent;

    /// True if the event Deck of Fate has started and there are cards to turn. Other events have no cards.
    public bool IsCurrencyBarInteractable => HasStarted && services.Decks.GetHiddenCards(liveEvent.Data) > 0;

    /// The seconds until the event starts or ends. 0 if it is over.
    public long TimerRefreshMethod()
        => (HasStarted ? liveEvent.EndTime : liveEvent.StartTime).LocalSecondsUntilTimestamp(services.Clock) is > 0 and var left ? left : 0;

    /// Opens the event, or the list of guilds if the event requires one. False if there is nothing to show yet.
    public bool PanelClicked(Action open)
    {
        if (!ShouldShowJoinGuild && !liveEvent.IsLive && !liveEvent.IsEnded && !liveEvent.IsPromotion) return false;
        services.LiveEvents.MarkEventAsSeen(liveEvent);
        onRefreshRequired?.Invoke();
        if (ShouldShowJoinGuild) JoinGuild("EventsListPanel");
        else open();
        return true;
    }

    public void GoButtonClicked()
    {
        if (ShouldShowJoinGuild && !liveEvent.IsEnded) JoinGuild("EventsList");
        else services.Ways.HandleClick(liveEvent.MissionType, liveEvent.IsEnded);
    }

    /// Called when the event is shown. Updates the guild's progress from the server.
    public void ViewEnabled()
    {
        if (ShowsGuildProgress && HasStarted) services.GuildEvents.FetchProgress(liveEvent, CancellationToken.None).Forget();
    }

    public override string ToString() => liveEvent.Id;

    /// The filled share of a progress bar, from 0 to 1. Progress is always visible, even if it is very small.
    static float Share(int current, int total) => current <= 0 ? 0 : total < 1 ? MinShown : Math.Max(MinShown, current / (float)total);

    static (PlayerReward, float)? Next(IReadOnlyList<MissionGoal> tiers, Func<int, bool> isReached)
    {
        for (var i = 0; i < tiers.Count - 1; i++)
            if (!isReached(i) && tiers[i].rewards?.Find(reward => reward.IsCharacterReward || reward.IsShardReward) is { } prize)
                return (prize, tiers[i].target / (float)tiers[^1].target);
        return null;
    }

    void JoinGuild(string source)
    {
        services.Analytics.ReportGuildEventJoinGuildClicked(liveEvent.Id, liveEvent.MissionType, source);
        services.Guilds.ShowJoinTab(UIControllerShowMode.Show, handleMainTabBar: true).Forget();
    }

    void Subscribe()
    {
        void AfterClaim(LiveEventRewardsClaimedEventArgs claim) => onRefreshRequired?.Invoke();
        void AfterSync(BackendScoreSyncedEventArgs sync) => RefreshFor(sync.liveEvent);
        void AfterBooster(LiveEventSubscriptionStateChangedSignal change) => RefreshFor(change.liveEvent);
        subscriptionSet.To(() => services.LiveEvents.OnRewardsClaimed += AfterClaim, () => services.LiveEvents.OnRewardsClaimed -= AfterClaim);
        subscriptionSet.To(() => services.LiveEvents.OnBackendScoreSynced += AfterSync, () => services.LiveEvents.OnBackendScoreSynced -= AfterSync);
        subscriptionSet.To(() => services.GuildEvents.OnGuildProgressChanged += RefreshFor, () => services.GuildEvents.OnGuildProgressChanged -= RefreshFor);
        subscriptionSet.To<LiveEventSubscriptionStateChangedSignal>(services.Signals, AfterBooster);
    }

    void RefreshFor(LiveEvent changed)
    {
        if (changed.Id == liveEvent.Id) onRefreshRequired?.Invoke();
    }
}
