/*
 * Turns game actions into points and hands them to the live events manager. The Notify methods and
 * signal handlers wrap an action in a data object and pass it to Count, which asks the rules of
 * each running event for its points; logins skip Count and go straight to AddEventPointsDelta.
 * There the points are summed per event in `pending` and sent at once, or held back while an
 * aggregation scope is open. A suppression scope instead discards the points earned during it.
 * Callers must dispose both kinds of scope.
 */
using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Dungeons;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Missions.Kinds;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.Summons;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.LiveEvents;

/// Converts the player's actions to points for each live event that counts them, by the event's own rules.
public sealed class LiveEventsActionsNotifier(
    Lazy<ILiveEventsManager> liveEvents, ILocalPlayerProvider players, IArtifactDataProvider artifacts,
    IProjectContextSignalBus signals, IRecentEventsActivityLogger log, ITimeProvider clock)
    : SignalListenerBase, ILiveEventsActionsNotifier
{
    const float MAX_AGGREGATION_TIME_SECONDS = 5;

    /// <summary>
    /// Points not yet sent, one entry per event. A flush empties it, so between calls it only holds
    /// something during aggregation.
    /// </summary>
    readonly Dictionary<LiveEvent, (int Points, string Origin)> pending = [];
    DateTime? aggregationStartTime;
    bool isAggregating;
    int suppressionDepth;

    public override void Initialize()
    {
        players.RunWhenLocalPlayerReady(player =>
        {
            // muteEvent isn't looked at, so a joining hero counts either way.
            void OnCharacterJoined(ICharacter hero, bool muteEvent)
                => Count(new RecruitedHeroData(hero.Rarity, hero.BaseData.classId == CharacterClasses.Valor), "Recruit");
            listening.To(() => player.OnCharacterJoinedPlayer += OnCharacterJoined, () => player.OnCharacterJoinedPlayer -= OnCharacterJoined);
        });
        listening.To<ArtifactListChangedSignal>(signals, OnArtifactListChanged);
        // Logins are checked at both signals, as an event that counts them may become known only
        // by a refresh after the login.
        listening.To<LoginSignal>(signals, _ => TryNotifySignInEvent());
        listening.To<LiveEventsRefreshedSignal>(signals, _ => TryNotifySignInEvent());
    }

    /// Combines all event points that the player earns until the returned scope is disposed. Nested scopes have no effect. If a scope is never disposed, the
    /// points are sent after some seconds anyway.
    public IDisposable BeginAggregation(string source)
    {
        var lastAggregationState = isAggregating;
        if (lastAggregationState) aggregationStartTime ??= clock.Now;
        SetAggregating(true);
        log.LogEventActivity($"Aggregation started, source: {source}");
        // The scope remembers whether aggregation was already on. An inner scope thus restores
        // "on" when it ends, and the points wait for the outer one.
        return new Scope(() => EndAggregation(source, lastAggregationState));
    }

    /// <summary>
    /// Discards points until the returned scope is disposed; they aren't made up for later. Scopes
    /// are counted, so they may overlap in any order: with two open, disposing one leaves a depth
    /// of 1 and points are still dropped.
    /// </summary>
    public IDisposable BeginSuppression()
    {
        suppressionDepth++;
        return new Scope(() => suppressionDepth--);
    }

    /// Gives points in live events for a summon with this currency. Summons from a hero pool, which only give shards, don't count.
    public void NotifySummonActionByCurrency(SummonCurrency currency)
    {
        if (currency.CountsTowardSummonProgress()) Count(new SummonData(currency), "Summon");
    }

    /// <summary>
    /// Counts whole dragons as the shards that their first rank costs, and adds them to the loose
    /// shards of the same rarity. If that cost is 50, then 30 shards and 2 dragons of a rarity
    /// count as 30 + 2 * 50 = 130.
    /// </summary>
    public void NotifyDragonSummon(IReadOnlyDictionary<ObjectRarity, int> shardsRarities, IReadOnlyDictionary<ObjectRarity, int> dragonRarities)
    {
        // A copy, so that the caller's dictionary isn't changed by the sums below.
        var shards = shardsRarities.ToDictionary();
        foreach (var (rarity, dragons) in dragonRarities)
            shards[rarity] = shards.GetValueOrDefault(rarity) + dragons * DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(rarity)
                .GetCostPerRank(1).shardsCost;
        Count(new SummonedDragonsData(shards), "DragonSummon");
    }

    public void NotifyWonRuzOriBattle(TierType tierType) => Count(new ArenaVictoryData(tierType, MissionType.ArenaTakedownTournament), "RuzOriBattle");
    public void NotifyWonTowersArenaBattle(TierType tierType)
        => Count(new ArenaVictoryData(tierType, MissionType.TowersArenaTakedownTournament), "TowersArenaBattle");
    public void NotifyUpgradeArtifactAction(int artifactLevel, int artifactRank)
        => Count(new ArtifactUpgradeData(artifactLevel, artifactRank), "UpgradeArtifact");

    /// <summary>
    /// Joins both reward lists into one action, so that rules see the whole yield of the battle at
    /// once. A missing list counts as empty.
    /// </summary>
    public void NotifyDungeonTournament(IReadOnlyList<PlayerReward>? firstTimeRewards,
        IReadOnlyList<PlayerReward>? completionRewards, RovuvodeDefinition rovuvodeDefinition) =>
        Count(new DungeonVictoryData([.. firstTimeRewards ?? [], .. completionRewards ?? []], rovuvodeDefinition.LiveEventTypes), "Dungeon");

    /// <summary>
    /// `rank` only matters for a level-up. For a rank-up, `initial` and `final` are themselves the
    /// ranks.
    /// </summary>
    public void NotifyRankUpOrLevelUpActions(bool isLevelUp, int initial, int final, int rank, string origin) =>
        NotifyUpgradeHeroesTournamentAction(isLevelUp ? new LevelUpPayload(rank, initial, final, origin) : new RankUpPayload(initial, final, origin));

    /// <summary>
    /// The action is counted under the interface type, not the payload's own class, so level-ups
    /// and rank-ups both reach the rules for IUpgradeHeroesPayload.
    /// </summary>
    public void NotifyUpgradeHeroesTournamentAction(IUpgradeHeroesPayload payload) => Count(payload, payload.Origin);

    /// Gives the points for today's login in live events that count logins. Each call handles one event that hasn't got them yet.
    void TryNotifySignInEvent()
    {
        foreach (var liveEvent in liveEvents.Value.AllLiveEvents)
        {
            if (!liveEvent.IsLive || liveEvent.GetRules() is not SignInLiveEventRules rules
                || CountLoginForDaysMission.DidLoginToday(clock, players, liveEvent.Id, 0, null) == 0) continue;
            AddEventPointsDelta(liveEvent, rules.CalculatePoints(), "SignInEvent");
            return;
        }
    }

    void OnArtifactListChanged(ArtifactListChangedSignal signal)
    {
        var (isAdded, artifact, source, isBuyBack) = signal;
        // Buying back an artifact that was given away must not earn points again, and neither does
        // a removal.
        if (!isAdded || isBuyBack) return;
        // Only artifacts from a dungeon stage carry the event types of their source; for others
        // the rules get an empty list.
        var tournaments = source.source == GameConsts.Summon.Analytics.GAME_SOURCE_DUNGEON_STAGE ? source.liveEventTypes ?? [] : [];
        Count(new FoundArtifactData(artifact, artifacts.GetSetData(artifact.artifactSetId)?.Rarity ?? ObjectRarity.Common, tournaments), "AddToInventory");
    }

    /// Adds points to each live event whose rules support this type of action. `origin` names the action in the reports to the server. An exception is
    /// reported and doesn't affect the action itself.
    void Count<TDeed>(TDeed action, string origin) => SafeInvoker.Run(() =>
    {
        if (suppressionDepth > 0) return;
        // Iterates over a copy, because sending points from within the loop runs listeners that
        // could change the manager's events.
        foreach (var liveEvent in liveEvents.Value.AllLiveEvents.Where(one => one.IsLive).ToList())
            if (liveEvent.GetRules()?.GetInnerRules<IScoringRules<TDeed>>() is { } rules)
                AddEventPointsDelta(liveEvent, rules.PointsOf(action, liveEvent), origin);
    });

    void AddEventPointsDelta(LiveEvent liveEvent, int points, string origin)
    {
        // Suppression is tested here too, since login points arrive without passing through Count.
        if (suppressionDepth > 0 || points == 0) return;
        // The sum keeps only the latest origin: 30 points from "Recruit" and then 20 from
        // "Dungeon" are sent as 50 from "Dungeon".
        pending[liveEvent] = (pending.GetValueOrDefault(liveEvent).Points + points, origin);
        if (!isAggregating) FlushAggregatedPoints();
    }

    void FlushAggregatedPoints()
    {
        // Takes one entry at a time instead of enumerating, because AddEventPoints can lead to new
        // points and so change the dictionary. The entry is removed before it is sent, so that
        // such points start a new entry and nothing is sent twice.
        while (pending.Count > 0)
        {
            var (liveEvent, (points, origin)) = pending.First();
            pending.Remove(liveEvent);
            liveEvents.Value.AddEventPoints(liveEvent, points, origin).Forget();
        }
    }

    /// <summary>
    /// Switching aggregation off is what sends the collected points. The flag must change first, so
    /// that points added during the flush go out as well.
    /// </summary>
    void SetAggregating(bool value)
    {
        log.LogEventActivity($"IsAggregating: {value}");
        isAggregating = value;
        if (!value) FlushAggregatedPoints();
    }

    /// <summary>
    /// Normally restores the state from before the scope. Once the time limit has passed,
    /// aggregation is switched off whatever that state was, so that an outer scope that was never
    /// disposed can't hold back points for good.
    /// </summary>
    void EndAggregation(string source, bool lastAggregationState)
    {
        if (aggregationStartTime is { } start && (clock.Now - start).TotalSeconds is >= MAX_AGGREGATION_TIME_SECONDS and var elapsed)
        {
            log.LogEventActivity(FormattableString.Invariant($"Aggregation timeout after {elapsed:F1}s - forcing reset to false, source: {source}"));
            SetAggregating(false);
        }
        else
        {
            log.LogEventActivity($"Aggregation ended, source: {source}, lastAggregationState: {lastAggregationState}");
            SetAggregating(lastAggregationState);
        }
        if (!isAggregating) aggregationStartTime = null;
    }

    /// Executes the action once, even if it is disposed several times.
    sealed class Scope(Action end) : IDisposable
    {
        Action? end = end;

        public void Dispose()
        {
            // The action is cleared before it runs, so that a repeated or nested Dispose finds
            // nothing. Otherwise one scope could lower suppressionDepth twice.
            var due = end;
            end = null;
            due?.Invoke();
        }
    }
}
