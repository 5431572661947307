/*
 * Supplies ArenaRules with what is particular to the raids arena: keys, limits, save data, maps,
 * tiers and rewards. For a battle, Describe attaches the cycle, the map index and the class rule
 * to the request, and CreateStage puts the card and its map into the stage. CardOf and CycleOf
 * read the card and the cycle back from the battle. Victory rewards come from the bundle of a
 * tier, which Ladder looks up. Score, reward and cycle changes are passed on as signals.
 */
using Game.Analytics;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.LiveEvents;
using Game.Missions;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Saves;
using Game.Stages;
using Game.Wording;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Arena;

/// The raids arena, in which players attack the towers of other players' kingdoms. Each tower belongs to a hero class, and each day those of another class
/// are attacked.
public sealed class TowersArenaRules(
    Container services, TowersArenaTiers tiers, TowersArenaBattleMaps maps, IChanceRewardDataManager chests) : ArenaRules(services)
{
    public override UnlockItemType UnlockItem => UnlockItemType.TowersArena;
    public override EnergyType Tickets => EnergyType.TowersArena;
    public override ArenaErrorCodes ErrorCodes { get; } = new(BattleAlreadyWon: 5, NoEvents: 901, Own: -4100);
    public override string AnalyticsName => GameConsts.TowersArena.ANALYTICS_ARENA_NAME;
    public override ArenaErrorEventNames ErrorEvents { get; } = new(
        GameConsts.TowersArena.ANALYTICS_EVENT_REFRESH_ERROR, GameConsts.TowersArena.ANALYTICS_EVENT_END_BATTLE_ERROR,
        GameConsts.TowersArena.ANALYTICS_EVENT_TOWERS_ARENA_SCREEN_STATS_UPDATE);
    public override string DiamondSink => GameConsts.Summon.Analytics.DIAMOND_SINK_TOWERS_ARENA;
    public override string BattleSource => "TowersArenaBattle";
    public override int MaxReportAttempts => 3;
    public override bool KeepsOwnLog => false;
    public override bool HidesScoreFailure => false;
    public override bool KeepsUnrewardedCycles => false;
    public override bool IsStrictAboutGear => false;
    public override bool CountsDays => true;
    public override string FunctionPrefix => "towersArena-";
    public override string UpdateScoreFunction => "player-updatePlayerScore";

    internal override string LogName => "towers arena ";
    internal override bool ShowsEmptyParties => false;

    /// <summary>
    /// The cast relies on CreateTiers returning an ArenaTierConfigProvider. With another type
    /// there, DrawVictoryReward would throw an InvalidCastException.
    /// </summary>
    ArenaTierConfigProvider Ladder => (ArenaTierConfigProvider)Tiers;

    /// The rules for the player's party in the raids arena: only heroes of the day's class may fight.
    public static FullBattleRulesPack RulesFor(CharacterClasses activeClass) => new() { IndividualRules = [BattleRule.CreateClassRequirement(activeClass)] };

    public override IArenaSaveData SaveOf(PlayerData data) => data.TowersArenaSaveData;
    /// <summary>
    /// The table holds null for tiers without milestones; NoMilestones replaces it, so callers
    /// needn't check for null.
    /// </summary>
    public override IRuzOriVictoryMilestonesProvider MilestonesOf(TierType startingTier) => tiers.towersArenaMilestonesPerTier[startingTier] ?? NoMilestones;
    /// <summary>
    /// The class is that of the card's party, but the tier is the card's playerTier. If neither the
    /// tier nor the class has maps, the fallback maps are used.
    /// </summary>
    public override IReadOnlyList<ArenaBattleMap> MapsFor(BattleCardModel card) => maps.GetMapsOrFallback(card.partyClass, card.playerTier);
    /// <summary>
    /// Joins the possible rewards of the tiers without removing repeats between them, so a reward
    /// offered by two tiers can appear twice. Tiers without a bundle add nothing.
    /// </summary>
    public override IEnumerable<PlayerReward> VictoryRewards
        => tiers.towersArenaTierConfigs.SelectMany(tier => tier.BattleRewardBundle?.GetUniquePossibleRewards() ?? []);
    /// <summary>
    /// Generates a reward at each call, so call it once per victory and keep the result. Null if
    /// the tier isn't configured or has no bundle.
    /// </summary>
    public override PlayerReward? DrawVictoryReward(TierType tier) => Ladder.Find(tier)?.BattleRewardBundle?.GenerateReward();

    /// <summary>
    /// Without a map for the card, the stage is still created, but its map and scenery keep their
    /// own defaults.
    /// </summary>
    public override IBattleStageData CreateStage(BattleCardModel card, ICharacterFactory characters) => MapOf(card) is { } map
        ? new TowersArenaBattleStageData(card, characters) { battleMapTemplateRef = map.MapRef, BattleScenery = map.Scenery }
        : new TowersArenaBattleStageData(card, characters);

    /// <summary>
    /// Null for a battle whose stage isn't one of the raids arena, so this also serves to tell such
    /// battles apart.
    /// </summary>
    public override BattleCardModel? CardOf(BattleInfo battle) => (battle.StageData as TowersArenaBattleStageData)?.Model;
    /// <summary>
    /// Reads the cycle that was current when Describe made the request, not the one current now, so
    /// a battle that outlasts its cycle still counts for the old one. -1 for battles without raids
    /// arena data.
    /// </summary>
    public override int CycleOf(BattleInfo battle) => battle.TowersArenaBattleInfo?.cycleId ?? -1;

    public override void NotifyScoreChanged(IProjectContextSignalBus signals, IAnalyticsManager analytics, int score)
    {
        analytics.UpdateTowersArenaTrophies(score);
        signals.TryFire(new TowersArenaScoreChangedSignal(score));
    }

    public override void NotifyRewardsChanged(IProjectContextSignalBus signals) => signals.TryFire(new TowersArenaCycleRewardsAvailabilityChangedSignal());

    internal override void ListenToCycleEnd(SubscriptionSet subscriptions, IProjectContextSignalBus signals, Action onCycleEnded) =>
        subscriptions.To<TowersArenaHandleCycleEndedSignal>(signals, _ => onCycleEnded());

    internal override void NotifyCycleEnded(IProjectContextSignalBus signals) => signals.TryFire(new TowersArenaHandleCycleEndedSignal());

    /// <summary>
    /// Ignores the power that was sent and adds up the heroes and the dragon. With 500 sent, heroes
    /// of 100 and 120 and a dragon of 30, the result is 250.
    /// </summary>
    internal override int PowerOf(int sent, IReadOnlyList<ICharacter> heroes, ICharacter? dragon) => heroes.Sum(hero => hero.Power) + (dragon?.Power ?? 0);

    /// <summary>
    /// Faith has no case of its own and gets the default hero, as does an unknown class. The rank
    /// is 3 in each case.
    /// </summary>
    internal override (int BaseId, int Rank) PlaceholderHero(CharacterClasses partyClass) => (partyClass switch
    {
        CharacterClasses.Force => 60,
        CharacterClasses.Wisdom => 188,
        CharacterClasses.Valor => 416,
        _ => 314,
    }, 3);

    /// <summary>
    /// Works on a copy of the request and keeps its other values. The party key and the class rule
    /// both follow the card's class, so that the party saved for that class is the one checked
    /// against the rule.
    /// </summary>
    internal override BattleRequest Describe(BattleCardModel card, BattleRequest request) => request with
    {
        battleConfigKey = PlayerPartyKeyProvider.TOWERS_ARENA_PARTY_TYPE_KEY_PREFIX,
        partyKeyPrefix = PlayerPartyKeyProvider.TowersArenaPartyKeyPrefix(card.partyClass),
        overrideBattleRulesPack = RulesFor(card.partyClass),
        towersArenaBattleInfo = new(card.selectedMapIndex, Manager.CurrentCycleId, card.partyClass),
    };

    internal override void CountBarrel(IPlayerSideQuestManager missions) =>
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountRaidsArenaBarrels, 1));

    internal override void CountVictory(ILiveEventsActionsNotifier events, TierType tier) => events.NotifyWonTowersArenaBattle(tier);

    protected override IArenaTierConfigProvider CreateTiers() => new ArenaTierConfigProvider(tiers.towersArenaTierConfigs, chests);
}
