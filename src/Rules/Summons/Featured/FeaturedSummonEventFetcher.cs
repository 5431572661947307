using Game.Characters;
using Game.Characters.Definitions;
using Game.Cloud;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.StaticData;
using Game.Summons.Rolling;
using Game.Summons.Server;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Infrastructure.Waiting;
using static Game.Summons.Featured.FeaturedSummonType;

namespace Game.Summons.Featured;

public readonly record struct FeaturedSummonEventsReceivedSignal;

/// Loads the events that change the chances in summons, for example for a certain hero, from the server. Assigns each summon its current event.
public sealed class FeaturedSummonEventFetcher(
    ISummonBackendServices backend, ILocalPlayerProvider players, IFirebaseStateProvider firebaseState, LoginWaitDiagnostics diagnostics,
    IFrameScheduler frameScheduler, IEventScheduler scheduler, ITimeProvider clock, IProjectContextSignalBus signals)
{
    const string SHARD_POOL_UNCLAIMED_MILESTONES_MESSAGE_KEY_PREFIX = "shardPool.unclaimedMilestones.";
    const double RetrySeconds = 30;

    DateTime? loadedOn;
    double nextTry;
    (long Id, DateTime Moment)? nextBoundary;
    (IReadOnlyList<FeaturedSummonEventDto> Events, DateTime From, DateTime Until)? attached;

    /// Loads the summon events again on a new day. The server only returns those of two weeks, so more are needed if the game stays open or the clock is
    /// changed.
    public void LoadIfDue()
    {
        if (loadedOn is { } day && day != clock.Today && frameScheduler.UnscaledTime >= nextTry) Load();
    }

    public void Load()
    {
        loadedOn = clock.Today;
        LoadFeaturedSummonEvents().Forget();
    }

    /// True if the summons already have their current events: none has begun, ended or been received from the server since the last update. Called every
    /// second by buildings of the kingdom.
    public bool AreAttached(PlayerData data)
        => attached is var (events, from, until) && events == data.allFeaturedSummonEvents && clock.Now >= from && clock.Now < until;

    public void SyncAllBoostedHeroMultipliers(PlayerData data)
    {
        attached = null;                                          // forces an update, since a summon can end an event
        var multipliers = new BoostedHeroMultipliers(data.boostedHeroMultipliers ??= BoostedHeroMultipliers.SeedFromEvents(data.summonsData));
        foreach (var summon in data.summonsData) multipliers.Apply(summon);
    }

    public void Attach(IPlayer player, IReadOnlyCollection<int>? seasonalHeroes)
    {
        var data = player.data;
        data.boostedHeroMultipliers ??= BoostedHeroMultipliers.SeedFromEvents(data.summonsData);
        foreach (var summon in data.summonsData)
        {
            var received = data.allFeaturedSummonEvents.Find(one => one.summonId == summon.Config.fixedId && one.IsRelevant(clock));
            if (!MayStillRun(summon, received)) Attach(player, summon, received, seasonalHeroes);
            if (summon.Config.isHeroPoolSummon) summon.Config.shouldHideInTavern = !summon.IsHeroPoolAvailable;
        }
        SyncAllBoostedHeroMultipliers(data);
        AwaitNextBoundary(data);
    }

    static void Attach(IPlayer player, SummonInstanceData summon, FeaturedSummonEventDto? received, IReadOnlyCollection<int>? seasonalHeroes)
    {
        TrySendUnclaimedFeaturedHeroMilestonesToInbox(player, summon, received);
        var present = summon.featuredSummonEventData;
        if (received == null || present is not { IsRelevant: true } || present.eventDto!.id != received.id)
        {
            summon.featuredSummonEventData = received == null ? null : Create(summon, received, seasonalHeroes);
            summon.summonsSinceLastGuaranteedHero = 0;
        }
        else if (IsOutdated(present, received))
        {
            summon.featuredSummonEventData = Create(summon, received, seasonalHeroes);
            summon.featuredSummonEventData?.didShowAnnouncement = present.didShowAnnouncement;
        }
    }

    /// True if the summon's event has only ended according to a guessed time, so it may still be running. Such an event is kept, so that the summons counted
    /// for it aren't lost.
    bool MayStillRun(SummonInstanceData summon, FeaturedSummonEventDto? received) =>
        summon.featuredSummonEventData?.eventDto is { } last && last.id != received?.id && clock.GuessedSince?.toTimestamp() < last.endTime;

    async Task LoadFeaturedSummonEvents()
    {
        if (!firebaseState.IsLoggedIn)
        {
            var start = frameScheduler.UnscaledTime;
            diagnostics.WatchLoginWait(nameof(LoadFeaturedSummonEvents), start);
            await frameScheduler.Until(() => firebaseState.IsLoggedIn);
            diagnostics.ReportResolvedIfStuck(nameof(LoadFeaturedSummonEvents), start);
        }
        backend.GetFeaturedSummonEvents(
            events =>
            {
                if (players.LocalPlayer is not { } player) return;
                player.data.allFeaturedSummonEvents = [.. events];
                signals.TryFire(new FeaturedSummonEventsReceivedSignal());
            },
            error =>
            {
                // Retries after some time, when summons are used again. The kingdom's buildings use them every second.
                (loadedOn, nextTry) = (DateTime.MinValue, frameScheduler.UnscaledTime + RetrySeconds);
                VududuzLogger.LogError($"Failed to get featured hero events ({error})");
            });
    }

    /// True if the event must be created again, because the server or this version of the game has changed it. An event that has ended early is only
    /// restarted if it now has another hero or faction.
    static bool IsOutdated(FeaturedSummonEventData present, FeaturedSummonEventDto received) =>
        present.IsActive && (present.clientVersion != AppVersion.Text || !present.eventDto!.Equals(received))
        || present.eventDto!.ShouldRegenerateDueToEquality(received);

    static FeaturedSummonEventData? Create(SummonInstanceData summon, FeaturedSummonEventDto received, IReadOnlyCollection<int>? seasonalHeroes)
    {
        var activeEvent = FeaturedSummonLogic.Create(received, summon, summon.Config.GetPossibleRewards(seasonalHeroes));
        if (summon.Config.isHeroPoolSummon) return SetFeaturedHero(summon, activeEvent) ? activeEvent : null;
        switch (received.eventType)
        {
            case RarityBoost or ExtraHero or MultiSummonSale: return activeEvent;
            case FactionBoost:
                FeaturedSummonLogic.AdjustEventForBoostedFaction(activeEvent, received.factionBoostData);
                return activeEvent;
            case BoostedHero or GuaranteedHero:
                EnsureFeaturedHeroIsInSummon(summon, activeEvent, received.featuredHeroData?.heroId ?? 0);
                if (received.eventType == BoostedHero) FeaturedSummonLogic.AdjustEventForBoostedHero(activeEvent, received.featuredHeroData);
                return activeEvent;
            default:
                VududuzLogger.LogWarning($"Unknown featured summon event type {received.eventType}");
                return null;
        }
    }

    /// Makes the featured hero the only legendary one whose shards the summon can give. False if the event is invalid for this summon.
    static bool SetFeaturedHero(SummonInstanceData summon, FeaturedSummonEventData activeEvent)
    {
        var received = activeEvent.eventDto!;
        var heroId = received.featuredHeroData?.heroId ?? 0;
        var isFit = FindSupported(heroId) is { IsShardCharacter: true, Rarity: ObjectRarity.Legendary } && CanGiveHero(activeEvent, heroId);
        if (received.eventType != BoostedHero || !isFit)
        {
            summon.TryReportInvalidHeroPoolEvent(received, received.eventType == BoostedHero ? "InvalidFeaturedHero" : "UnsupportedEventType");
            return false;
        }
        activeEvent.possibleRewards = new()
        {
            rewardProbabilities =
            [
                .. from entry in activeEvent.possibleRewards!.rewardProbabilities!
                   where entry.playerReward!.itemId == heroId || entry.playerReward.RewardRarity != ObjectRarity.Legendary
                   select entry,
            ],
        };
        return true;
    }

    static void EnsureFeaturedHeroIsInSummon(SummonInstanceData summon, FeaturedSummonEventData activeEvent, int heroId)
    {
        if (heroId < 1 || CanGiveHero(activeEvent, heroId)) return;
        if (FindSupported(heroId) is { IsShardCharacter: false } hero && hero.type == summon.Config.type)
            activeEvent.possibleRewards = activeEvent.possibleRewards!.AddRewards([new() { playerReward = PlayerReward.PlayerRewardHero(heroId), weight = 1 }]);
        else summon.TryReportFeaturedHeroTypeMismatch(heroId);
    }

    /// When the summon's event changes to another hero, sends the player the rewards for numbers of summons that he has reached during the last event but not
    /// collected.
    static void TrySendUnclaimedFeaturedHeroMilestonesToInbox(IPlayer player, SummonInstanceData summon, FeaturedSummonEventDto? next)
    {
        if (summon.featuredSummonEventData?.eventDto is not { featuredHeroData.heroId: >= 1 and var heroId } last || !summon.Config.isHeroPoolSummon
            || next?.featuredHeroData?.heroId == heroId || FindSupported(heroId) is not { } hero) return;

        List<PlayerReward> rewards = [];
        while (summon.CurrentMilestone is { Wins: >= 1 } reached && reached.Wins <= summon.milestoneRewardWins
            && SummonInstanceData.TryResolveMilestoneReward(reached, hero, out var reward))
        {
            rewards.Add(reward!);
            summon.AdvanceMilestone();
        }
        if (rewards.Count == 0) return;
        var isSent = player.AddMessageToCache(new(player.NextMessageKey(SHARD_POOL_UNCLAIMED_MILESTONES_MESSAGE_KEY_PREFIX + last.id))
        {
            type = Inbox.ArenaMessage.Types.Announcement,
            time = GameClock.Current.Now.toTimestamp(),
            rewards = [.. GoldSystem.GetMergedRewards(rewards)],
            displayText = "Inbox.Message.ShardPoolUnclaimedMilestones.Title".Translate(),
            infoPath = "Inbox.Message.ShardPoolUnclaimedMilestones.Body".Translate(("heroName", hero.LocalizedName)),
        });
        if (!isSent) VududuzLogger.LogReportedErrorOnce(
            "Shard Pool unclaimed milestones were not added to the inbox", $"ShardPoolUnclaimedMilestonesNotAdded-{last.id}");
    }

    /// Schedules the signal that the summoning events have changed for the next time at which one of them, such as an event with a featured hero, begins or
    /// ends. Keeps a signal that is already due.
    void AwaitNextBoundary(PlayerData data)
    {
        var boundaries = data.allFeaturedSummonEvents.SelectMany(one => (long[])[one.startTime, one.endTime]).Where(time => time.isInFuture(clock));
        var next = boundaries.Select(time => (long?)time).Min()?.localTimeFromTimestamp().AddMilliseconds(10);
        attached = (data.allFeaturedSummonEvents, clock.Now, next ?? DateTime.MaxValue);
        if (next is not { } moment) return;
        var replaced = nextBoundary is { } pending && pending.Moment > clock.Now ? pending.Id : (long?)null;
        nextBoundary = (scheduler.Schedule(new(moment, () => signals.TryFire(new FeaturedSummonEventsReceivedSignal())), replaced), moment);
    }

    static bool CanGiveHero(FeaturedSummonEventData activeEvent, int heroId) =>
        activeEvent.possibleRewards?.HasReward(reward => reward.rewardType == RewardType.hero && reward.itemId == heroId) == true;

    static CharacterBaseData? FindSupported(int heroId) => DataLoader.GetCharactersBaseDataByID(heroId) is { IsSupported: true } hero ? hero : null;
}
