using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Dungeons;
using Game.LiveEvents.Points;
using Game.Missions;
using Game.Missions.Kinds;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData;
using Game.Summons;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Missions.MissionType;

namespace Game.LiveEvents;

/// Where a deed becomes points: for each event that counts it, by the event's own rules.
public sealed class LiveEventsActionsNotifier(
    Lazy<ILiveEventsManager> liveEvents, ILocalPlayerProvider players, IArtifactDataProvider artifacts, IProjectContextSignalBus signals, IRecentEventsActivityLogger log, ITimeProvider clock)
    : ListeningService, ILiveEventsActionsNotifier
{
    const float MAX_AGGREGATION_TIME_SECONDS = 5;

    readonly List<LiveEvent> workBuffer = [];
    readonly Dictionary<LiveEvent, (int Points, string Origin)> pending = [];
    DateTime? aggregationStartTime;
    bool isAggregating;
    int suppressionDepth;

    public override void Initialize()
    {
        players.RunWhenLocalPlayerReady(player =>
        {
            void Welcome(ICharacter hero, bool muteEvent) => NotifyRecruitAction(hero, "Recruit");
            listening.To(() => player.OnCharacterJoinedPlayer += Welcome, () => player.OnCharacterJoinedPlayer -= Welcome);
        });
        listening.To<ArtifactListChangedSignal>(signals, OnArtifactListChanged);
        listening.To<LoginSignal>(signals, _ => TryNotifySignInEvent());
        listening.To<LiveEventsRefreshedSignal>(signals, _ => TryNotifySignInEvent());
    }

    /// One within another changes nothing, unless the outer one was forgotten: after some seconds the points go out all the same.
    public IDisposable BeginAggregation(string source)
    {
        var lastAggregationState = isAggregating;
        if (lastAggregationState) aggregationStartTime ??= clock.Now;
        SetAggregating(true);
        log.LogEventActivity($"Aggregation started, source: {source}");
        return new Scope(() => EndAggregation(source, lastAggregationState));
    }

    public IDisposable BeginSuppression()
    {
        suppressionDepth++;
        return new Scope(() => suppressionDepth--);
    }

    /// A dragon's egg counts in decks only, and the summons of a hero pool nowhere.
    public void NotifySummonActionByCurrency(SummonCurrency currency)
    {
        if (!currency.CountsTowardSummonProgress()) return;
        var isEgg = currency.IsDragonSummonCurrency();
        Count<SummonHeroesEvenRules>(kind => kind is ArtifactsAndSummonDeck or TrainAndSummonDeck || kind == SummonHeroesEvent && !isEgg,
            (rules, id) => rules.CalculatePoints(id, currency), "Summon");
    }

    /// A whole dragon is worth the shards of its first rank.
    public void NotifyDragonSummon(IReadOnlyDictionary<ObjectRarity, int> shardsRarities, IReadOnlyDictionary<ObjectRarity, int> dragonRarities) =>
        Count<DragonSummonEventRules>(kind => kind == DragonSummonTournament,
            (rules, id) => shardsRarities.Sum(shards => shards.Value * rules.CalculatePoints(id, shards.Key)) + dragonRarities.Sum(dragons => dragons.Value
                * DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(dragons.Key).GetCostPerRank(1).shardsCost * rules.CalculatePoints(id, dragons.Key)),
            "DragonSummon");

    public void NotifyWonRuzOriBattle(TierType tierType) =>
        Count<ArenaTakedownTournamentRules>(kind => kind == ArenaTakedownTournament, (rules, _) => rules.CalculatePoints(tierType), "RuzOriBattle");

    public void NotifyWonTowersArenaBattle(TierType tierType) =>
        Count<TowersArenaTakedownTournamentRules>(kind => kind == TowersArenaTakedownTournament, (rules, _) => rules.CalculatePoints(tierType), "TowersArenaBattle");

    public void NotifyUpgradeArtifactAction(int artifactLevel, int artifactRank) =>
        Count<UpgradeArtifactLiveEventRules>(kind => kind == UpgradeArtitactEventAndPeriodic, (rules, id) => rules.CalculatePoints(id, artifactLevel, artifactRank), "UpgradeArtifact");

    public void NotifyDungeonTournament(IReadOnlyList<PlayerReward>? firstTimeRewards, IReadOnlyList<PlayerReward>? completionRewards, RovuvodeDefinition rovuvodeDefinition)
    {
        if (!rovuvodeDefinition.LiveEventTypes.Contains(BoarHuntersTournament)) return;
        Count<BoarHuntersTournamentRules>(kind => kind == BoarHuntersTournament,
            (rules, _) => CalculatePointsByFoodInRewards(firstTimeRewards, rules) + CalculatePointsByFoodInRewards(completionRewards, rules), "Dungeon");
    }

    public void NotifyRankUpOrLevelUpActions(bool isLevelUp, int initial, int final, int rank, string origin)
    {
        Count<TrainHeroesLiveEventRules>(kind => kind == TrainHeroesEvent, (rules, id) => isLevelUp
            ? (final > initial ? rules.CalculatePointsForLevelUp(id, rank) * (final - initial) : 0)
            : SumOfRanks(initial, final, reached => rules.CalculatePointsForRankUp(id, reached)), origin);
        NotifyUpgradeHeroesTournamentAction(isLevelUp ? new LevelUpPayload(rank, initial, final, origin) : new RankUpPayload(initial, final, origin));
    }

    public void NotifyUpgradeHeroesTournamentAction(IUpgradeHeroesPayload payload) => Count<UpgradeHeroesTournamentRules>(
        kind => kind is UpgradeHeroesTournament or TrainAndSummonDeck, (rules, id) => CalculatePointsForUpgrade(payload, rules, id), payload.Origin);

    void NotifyRecruitAction(ICharacter hero, string origin) => Count<RecruitHeroesTournamentRules>(
        kind => kind == RecruitHeroesTournament, (rules, _) => rules.CalculatePoints(hero.Rarity, hero.BaseData.classId == CharacterClasses.Valor), origin);

    /// Once a day for each event. One at a time: the next look finds the next.
    void TryNotifySignInEvent()
    {
        foreach (var liveEvent in liveEvents.Value.AllLiveEvents)
        {
            if (!liveEvent.IsLive || liveEvent.MissionType != SignInEvent || CountLoginForDaysMission.DidLoginToday(clock, players, liveEvent.Id, 0, null) == 0) continue;
            AddEventPointsDelta(liveEvent, liveEvent.GetRules<SignInLiveEventRules>()?.CalculatePoints() ?? 0, "SignInEvent");
            return;
        }
    }

    /// Accessories count as artifacts too. What comes out of a dungeon counts in that dungeon's tournaments.
    void OnArtifactListChanged(ArtifactListChangedSignal signal)
    {
        var (isAdded, artifact, source, isBuyBack) = signal;
        if (!isAdded || isBuyBack) return;
        CountArtifact(ArtifactHuntEvent);
        CountArtifact(ArtifactsAndSummonDeck);

        var tournaments = source.source == GameConsts.Summon.Analytics.GAME_SOURCE_DUNGEON_STAGE ? source.liveEventTypes ?? [] : [];
        if (artifact.artifactType.GetSetType() == ArtifactSetType.Accessories)
        {
            foreach (var kind in tournaments.Append(AccessoriesHuntEvent).Distinct())
                Count<AccessoriesHuntLiveEventRules>(counted => counted == kind, (rules, id) => rules.CalculatePoints(id, artifact.rank, artifact.artifactType, artifact.ExtraSubModifiers), "AddToInventory");
        }
        else
        {
            foreach (var kind in tournaments.Distinct()) CountArtifact(kind);
        }

        void CountArtifact(MissionType counted) => Count<ArtifactsEventOrTournamentRules>(kind => kind == counted, (rules, id) =>
            rules.CalculatePoints(id, artifact.rank, artifacts.GetSetData(artifact.artifactSetId)?.Rarity ?? ObjectRarity.Common, artifact.ExtraSubModifiers), "AddToInventory");
    }

    static int CalculatePointsForUpgrade(IUpgradeHeroesPayload payload, UpgradeHeroesTournamentRules rules, string id)
    {
        switch (payload)
        {
            case LevelUpPayload levels: return levels.FinalLevel > levels.InitialLevel ? rules.CalculatePointsFromLevelUp(id, levels.Rank) * (levels.FinalLevel - levels.InitialLevel) : 0;
            case RankUpPayload ranks: return SumOfRanks(ranks.InitialRank, ranks.FinalRank, rank => rules.CalculatePointsFromRankUp(id, rank));
            case UpgradeAbilityPayload scrolls: return rules.CalculatePointsFromScroll(id, scrolls.Rarity) * scrolls.ScrollsCount;
            case AscendPayload ascension: return rules.CalculatePointsFromAscension(id, ascension.Rarity, ascension.AscensionLevel);
        }
        VududuzLogger.LogReportedErrorOnce($"NotifyUpgradeHeroesTournamentAction: Unknown payload type {payload.GetType().Name}", $"LiveEventsActionsNotifier_{id}");
        return 0;
    }

    static int CalculatePointsByFoodInRewards(IReadOnlyList<PlayerReward>? rewards, BoarHuntersTournamentRules rules) => (rewards ?? []).Sum(reward =>
        reward.IsDragonFood && ConsumableItemSystem.DragonFoodItemIdToColorAndSize(reward.itemId) is var (_, size) ? rules.CalculatePoints(size) * reward.amount : 0);

    static int SumOfRanks(int initial, int final, Func<int, int> pointsOf)
    {
        var sum = 0;
        for (var rank = initial + 1; rank <= final; rank++) sum += pointsOf(rank);
        return sum;
    }

    /// An event whose rules can't be read ends it: nobody can say what the deed is worth.
    void Count<TRules>(Func<MissionType, bool> isMeant, Func<TRules, string, int> pointsOf, string origin) where TRules : class, ILiveEventRules
    {
        if (suppressionDepth > 0) return;
        workBuffer.Clear();
        foreach (var liveEvent in liveEvents.Value.AllLiveEvents)
            if (isMeant(liveEvent.MissionType) && liveEvent.IsLive) workBuffer.Add(liveEvent);
        foreach (var liveEvent in workBuffer.ToArray())
        {
            if (liveEvent.MissionType.ToLiveEventRules(liveEvent)?.GetInnerRules<TRules>() is not { } rules) return;
            AddEventPointsDelta(liveEvent, pointsOf(rules, liveEvent.Id), origin);
        }
    }

    void AddEventPointsDelta(LiveEvent liveEvent, int points, string origin)
    {
        if (suppressionDepth > 0 || points == 0) return;
        pending[liveEvent] = (pending.GetValueOrDefault(liveEvent).Points + points, origin);
        if (!isAggregating) FlushAggregatedPoints();
    }

    void FlushAggregatedPoints()
    {
        while (pending.Count > 0)
        {
            var (liveEvent, (points, origin)) = pending.First();
            pending.Remove(liveEvent);
            liveEvents.Value.AddEventPoints(liveEvent, points, origin).Forget();
        }
    }

    void SetAggregating(bool value)
    {
        log.LogEventActivity($"IsAggregating: {value}");
        isAggregating = value;
        if (!value) FlushAggregatedPoints();
    }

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

    /// Ends once, however often it is told to.
    sealed class Scope(Action end) : IDisposable
    {
        Action? end = end;

        public void Dispose()
        {
            var due = end;
            end = null;
            due?.Invoke();
        }
    }
}
