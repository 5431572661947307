/*
 * Fills in what ArenaRules leaves open for the main arena: its constants, save data, maps,
 * rewards, signals and server function names. Tiers and rewards come from the injected tier table,
 * partly directly and partly through the provider that CreateTiers builds. For a battle,
 * CreateStage wraps the opponent's card in the stage and Describe adds the map index and cycle id
 * to the request, while CardOf and CycleOf read such data back from a BattleInfo. The mapper for
 * the server's opponents also reads flags from here to decide which of them get a card.
 */
using Game.Analytics;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Saves;
using Game.Stages;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Arena;

/// The arena in which a separate defense party fights, and bots complete the list of opponents.
public sealed class MainArenaRules(
    Container services, MainArenaTiers tiers, RuzOriTierMapsConfig maps,
    GameEconomyDataObject economy, IChanceRewardDataManager chests, ILocalPlayerProvider players,
    Lazy<IPlayerAssignmentManager> assignments) : ArenaRules(services)
{
    public override UnlockItemType UnlockItem => UnlockItemType.RuzOriArena;
    public override EnergyType Tickets => EnergyType.RuzOriArena;
    public override ArenaErrorCodes ErrorCodes { get; } = new(BattleAlreadyWon: 4, NoEvents: 801, Own: -4000);
    public override string AnalyticsName => GameConsts.RuzOri.ANALYTICS_ARENA_NAME;
    public override ArenaErrorEventNames ErrorEvents { get; } = new(
        GameConsts.RuzOri.ANALYTICS_EVENT_REFRESH_ERROR, GameConsts.RuzOri.ANALYTICS_EVENT_END_BATTLE_ERROR,
        GameConsts.RuzOri.ANALYTICS_EVENT_MEW_TWO_SCREEN_STATS_UPDATE);
    public override string DiamondSink => GameConsts.Summon.Analytics.DIAMOND_SINK_RUZORI;
    public override string BattleSource => "ArenaBattle";
    public override int MaxReportAttempts => 5;
    public override bool KeepsOwnLog => true;
    public override bool HidesScoreFailure => true;
    public override bool KeepsUnrewardedCycles => true;
    /// <summary>
    /// The mapper for the server's opponents drops one whose artifacts can't be verified when this
    /// is true, unless unsupported content is allowed, as it is for the battle log.
    /// </summary>
    public override bool IsStrictAboutGear => true;
    public override bool CountsDays => false;
    public override string FunctionPrefix => "ruzori-";
    public override string UpdateScoreFunction => "player-updateScore";

    /// <summary>
    /// Lets the mapper mark a card whose opponent has no heroes as an empty party. The card shows
    /// the hero from PlaceholderHero in either case.
    /// </summary>
    internal override bool ShowsEmptyParties => true;

    /// <summary>
    /// The cast gives access to Find, which the interface lacks. It relies on CreateTiers returning
    /// an ArenaTierConfigProvider, so both must be changed together.
    /// </summary>
    ArenaTierConfigProvider Ladder => (ArenaTierConfigProvider)Tiers;

    public override IArenaSaveData SaveOf(PlayerData data) => data.ruzOriSaveData;
    /// <summary>
    /// A tier whose entry is null gets NoMilestones, so callers needn't check for null.
    /// </summary>
    public override IRuzOriVictoryMilestonesProvider MilestonesOf(TierType startingTier) => economy.milestonesPerTier[startingTier] ?? NoMilestones;
    /// <summary>
    /// The card's playerTier is the tier of the opponent, derived from his score, so his tier and
    /// not the player's own selects the maps.
    /// </summary>
    public override IReadOnlyList<ArenaBattleMap> MapsFor(BattleCardModel card) => maps.GetMapsForTierOrFallback(card.playerTier);
    public override IEnumerable<PlayerReward> VictoryRewards => tiers.tierConfigs.Select(tier => tier.MedalReward).OfType<PlayerReward>();
    /// <summary>
    /// Null if the tier isn't found or has no medal reward. Otherwise the result of GetCopy is
    /// handed out instead of the configured reward.
    /// </summary>
    public override PlayerReward? DrawVictoryReward(TierType tier) => Ladder.Find(tier)?.MedalReward?.GetCopy();
    public override int BotsIn(TierModel? tier) => tier?.BotBattlesCount ?? 0;

    /// <summary>
    /// Without a map for the card, the stage is still created, but neither the map template nor the
    /// scenery is set here.
    /// </summary>
    public override IBattleStageData CreateStage(BattleCardModel card, ICharacterFactory characters) => MapOf(card) is { } map
        ? new RuzOriBattleStageData(card, characters) { battleMapTemplateRef = map.MapRef, BattleScenery = map.Scenery }
        : new RuzOriBattleStageData(card, characters);

    public override BattleCardModel? CardOf(BattleInfo battle) => (battle.StageData as RuzOriBattleStageData)?.Model;
    /// <summary>
    /// Gives -1 for a battle that carries no RuzOriBattleInfo, so callers must not take the result
    /// for a cycle id unchecked.
    /// </summary>
    public override int CycleOf(BattleInfo battle) => battle.RuzOriBattleInfo?.cycleId ?? -1;

    public override void NotifyScoreChanged(IProjectContextSignalBus signals, IAnalyticsManager analytics, int score)
    {
        analytics.UpdateRuzoriTrophies(score);
        // No tier is reported if none are configured, but the signal below is fired in that case
        // too.
        if (Tiers.GetCurrentTierForScore(score) is { } tier) analytics.UpdateRuzoriTiers(tier.Type);
        signals.TryFire(new RuzOriScoreChangedSignal(score));
    }

    /// <summary>
    /// The signal carries no data, so listeners have to look up the rewards themselves.
    /// </summary>
    public override void NotifyRewardsChanged(IProjectContextSignalBus signals) => signals.TryFire(new RuzOriCycleRewardsAvailabilityChangedSignal());

    internal override void ListenToCycleEnd(SubscriptionSet subscriptions, IProjectContextSignalBus signals, Action onCycleEnded) =>
        subscriptions.To<RuzOriHandleCycleEndedSignal>(signals, _ => onCycleEnded());

    /// <summary>
    /// The class is ignored: the same hero at rank 1 stands in for every partyClass.
    /// </summary>
    internal override (int BaseId, int Rank) PlaceholderHero(CharacterClasses partyClass) => (GameConsts.RuzOri.EMPTY_PARTY_CHAR_ID, 1);

    /// <summary>
    /// Accepts only this arena's own cycle record. Any other IArenaCycleRecord fails at the cast.
    /// </summary>
    internal override void CompleteCards(IArenaCycleRecord cycle, int score, List<BattleCardModel> cards) =>
        Opponents.GenerateMissingPotentialBattlesAndAssignData((RuzOriCycleSDO)cycle, score, cards);

    /// Adds the bonus that the opponent's heroes get for his arena tier, as the player's heroes do for his own.
    internal override BattleRequest Describe(BattleCardModel card, BattleRequest request) => request with
    {
        battleConfigKey = PlayerPartyKeyProvider.RuzOriPartyKeyPrefix,
        partyKeyPrefix = PlayerPartyKeyProvider.RuzOriPartyKeyPrefix,
        ruzOriBattleInfo = new(card.selectedMapIndex, Manager.CurrentCycleId),
        enemyRuzOriStatuses = RuzOriStatusesProvider.CalculateStatuses(Tiers, card.playerTier),
    };

    internal override void CountBattle(IPlayerSideQuestManager missions) => missions.PlayerPlayedRuzoriBattle();
    internal override void CountVictory(ILiveEventsActionsNotifier events, TierType tier) => events.NotifyWonRuzOriBattle(tier);

    internal override void UploadDefensePartyIfNeeded()
    {
        // Compares the build number in the player's save with the running build, so later calls
        // upload again until the two match. The upload isn't awaited and its result is dropped.
        if (players.LocalPlayer?.data.ruzOriSaveData.defensePartyBuildNumber != BuildInfo.BUILD_VERSION) UploadDefenseParty().Forget();
    }

    /// <summary>
    /// The Lazy resolves the assignment manager at the first upload, not when these rules are
    /// constructed.
    /// </summary>
    internal override Task<bool> UploadDefenseParty() => assignments.Value.UploadDefenseParty();

    protected override IArenaTierConfigProvider CreateTiers() => new ArenaTierConfigProvider(tiers.tierConfigs, chests);
}
