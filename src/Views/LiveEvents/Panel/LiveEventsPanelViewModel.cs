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

/// One event as lists and its own page show it. It works everything out when it is asked, and tells when to ask again.
public sealed class LiveEventsPanelViewModel(LiveEvent liveEvent, LiveEventsPanelViewModel.Factory services)
{
    const float LeastShown = .05f;

    readonly SubscriptionSet subscriptionSet = new();
    Action? onRefreshRequired;

    /// Makes them, and lends them their services.
    public sealed record Factory(ILiveEventsManager LiveEvents, IGuildEventsManager GuildEvents,
        IDeckCardRewardManager Decks, LiveEventsPanelGoButtonHandler Ways,
        IGuildScreenUIController Guilds, ILiveEventCustomAppearanceDataProvider Looks, LiveEventTypeToIconCollection Icons, IQuestIdSpriteProvider Kinds,
        IProjectContextSignalBus Signals, IAnalyticsManager Analytics, ITimeProvider Clock)
    {
        public LiveEventsPanelViewModel Create(LiveEvent liveEvent) => new(liveEvent, this);
    }

    /// Something in it may have changed. The first who listens makes it listen itself.
    public event Action? OnRefreshRequired
    {
        add
        {
            if (onRefreshRequired is null) Follow();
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

    /// What it is about.
    public string? KindIcon => services.Kinds.GetSpriteByQuestId(liveEvent.MissionType);

    /// As in toasts: tournaments have no theme.
    public string PointsIcon => (liveEvent.IsPersonal ? services.Looks.GetPointsIcon(liveEvent.Data) : null)
        ?? services.Icons.GetIconForType(liveEvent.Type) ?? "star";

    public string CountPoints(int points) => (liveEvent.IsPersonal ? services.Looks.GetPointsCountString(liveEvent.Data, points) : null)
        ?? "LiveEventsScreen.Rules.PointsCount".Translate(("pointsCount", points.ToGameString()));

    public bool HasStarted => liveEvent.StartTime.isInPast(services.Clock);
    public bool IsDeck => liveEvent.Data.IsDeckType;

    /// Those of guilds and of cards stand out by the colour of their rim, a name of the colour library.
    public string? StrokeImageColor => liveEvent.IsGuildEvent ? GUILD_EVENT : IsDeck ? ACTIVE_200 : null;

    /// Announced or over.
    public bool IsInactiveEventOverlayEnabled => !HasStarted || liveEvent.IsEnded;

    public bool ShouldShowNewIndicator => HasStarted && liveEvent.Progress.IsNew && !liveEvent.IsEnded;
    public bool ShouldShowStandardNotification => HasStarted && !ShouldShowNewIndicator && !ShouldShowJoinGuild && StandardNotificationAmount > 0;

    public int StandardNotificationAmount => IsDeck
        ? services.Decks.GetUnclaimedRewards(liveEvent.Data)
        : liveEvent.Progress.UnclaimedCount + services.GuildEvents.GetClaimableGuildTiersCount(liveEvent);

    /// Until it begins, or else until it ends.
    public string TimerLeftText => $"{(HasStarted ? "LiveEventsScreen.EndsIn" : "LiveEventsScreen.StartsIn").Translate().With(':')} ";
    public bool ShouldShowTimer => TimerRefreshMethod() >= 1 || liveEvent.IsEnded;

    // Points.

    public (int Cap, int Points) Scores => services.LiveEvents.GetScores(liveEvent);
    public bool ShouldShowJoinGuild => services.GuildEvents.ShouldJoinGuild(liveEvent);
    public bool ShowsGuildProgress => liveEvent.IsGuildEvent && !ShouldShowJoinGuild;

    /// A deck has its own bar, and who is through needs none.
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

    /// Where the guild has the first bar, the player has a second.
    public bool ShouldShowPersonalPoints => ShowsGuildProgress && liveEvent.PersonalTiers.Count > 0 && !ShouldShowCompletedContainer;
    public float PersonalSliderValue => ShouldShowPersonalPoints ? Share(Scores.Points, Scores.Cap) : 0;
    public string PersonalPointsText => ShouldShowPersonalPoints
        ? $"{"LiveEvents.Guild.Tab.Personal".Translate().With(':')} {Scores.Points.ToGameString()} / {Scores.Cap.ToGameString()}"
        : "";

    public GuildPointsFreshness GuildPointsFreshness => !ShowsGuildProgress || !liveEvent.IsLive ? GuildPointsFreshness.UpToDate
        : !services.GuildEvents.IsOnline ? GuildPointsFreshness.Offline
        : services.GuildEvents.IsFetchingProgress(liveEvent) ? GuildPointsFreshness.Refreshing : GuildPointsFreshness.UpToDate;

    /// All prizes are reached, and the guild's with them.
    public bool ShouldShowCompletedContainer => !IsDeck && liveEvent.IsPersonal && !ShouldShowJoinGuild && Scores.Points >= Scores.Cap
        && (!ShowsGuildProgress || GuildTotal >= GuildFinalTarget);

    int GuildTotal => services.GuildEvents.GetGuildTotal(liveEvent);
    int GuildFinalTarget => liveEvent.GuildTiers is [.., var last] ? last.target : 0;

    // Prizes.

    public PlayerReward? LastPersonalMilestoneReward => liveEvent.PersonalTiers is [.., { rewards: [var last, ..] }] ? last : null;
    public PlayerReward? FooterMilestoneReward
        => ShowsGuildProgress ? liveEvent.GuildTiers is [.., { rewards: [var last, ..] }] ? last : null : LastPersonalMilestoneReward;

    /// Who can be won, whole or in shards; the best prizes are looked at first.
    public CharacterBaseData? EventCharacter
        => field ??= (PrizesFromTheBest.FirstOrDefault(reward => reward.IsCharacterReward) ?? PrizesFromTheBest.FirstOrDefault(reward => reward.IsShardReward))
        ?.AsCharacterBaseData;

    IEnumerable<PlayerReward> PrizesFromTheBest => liveEvent.RankedTiers.SelectMany(tier => tier.rewards ?? [])
        .Concat(liveEvent.GuildTiers.Reverse().SelectMany(tier => tier.rewards ?? []))
        .Concat(liveEvent.PersonalTiers.Reverse().SelectMany(tier => tier.rewards ?? []));

    /// The next of them on the way to the last prize, and after which part of it.
    public (PlayerReward Prize, float Place)? NextCharacter => ShowsGuildProgress
        ? Next(liveEvent.GuildTiers, tier => services.GuildEvents.IsGuildTierReached(liveEvent, tier))
        : Next(liveEvent.PersonalTiers, tier => !liveEvent.Progress.IsInProgress(tier, BattlePassTierRewardType.FreeTier));

    public bool IsEventBoostAvailable => liveEvent.HasValidPaidTier;

    // What can be done.

    public bool ShouldShowGoButton => liveEvent.IsLive && liveEvent.MissionType != MissionType.SignInEvent;

    /// Before it begins nothing is bought, nor when all cards are turned.
    public bool IsCurrencyBarInteractable => HasStarted && services.Decks.GetHiddenCards(liveEvent.Data) > 0;

    /// In seconds; 0 when it is over.
    public long TimerRefreshMethod()
        => (HasStarted ? liveEvent.EndTime : liveEvent.StartTime).LocalSecondsUntilTimestamp(services.Clock) is > 0 and var left ? left : 0;

    /// Leads to a guild first where one is needed. False where there is nothing to see yet.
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

    /// Somebody looks at it: the guild may be further than when it was last asked.
    public void ViewEnabled()
    {
        if (ShowsGuildProgress && HasStarted) services.GuildEvents.FetchProgress(liveEvent, CancellationToken.None).Forget();
    }

    public override string ToString() => liveEvent.Id;

    /// Whoever has begun sees that something is there.
    static float Share(int current, int total) => current <= 0 ? 0 : total < 1 ? LeastShown : Math.Max(LeastShown, current / (float)total);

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

    void Follow()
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
