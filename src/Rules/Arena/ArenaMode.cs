using Game.Analytics;
using Game.Arena.Mappers;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Stages;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Arena;

/// One of the two arenas: what sets it apart from the other, and the services that both have alike.
public abstract class ArenaMode(Container services)
{
    public const int POTENTIAL_BATTLES_COUNT = 10;

    /// Fewer battles in a cycle bring no chest.
    public const int MIN_BATTLE_COUNT_FOR_REWARDS = 5;

    public abstract UnlockItemType UnlockItem { get; }
    public abstract EnergyType Tickets { get; }
    public abstract ArenaErrorCodes ErrorCodes { get; }

    public abstract string AnalyticsName { get; }
    public abstract ArenaErrorEventNames ErrorEvents { get; }

    /// What analytics say that diamonds for new opponents are spent on.
    public abstract string DiamondSink { get; }
    public abstract string BattleSource { get; }

    /// Before "battle" in the messages of the log.
    internal virtual string LogName => "";

    /// When more reports of a battle than this have failed, it is given up.
    public abstract int MaxReportAttempts { get; }

    /// Battles of which the server doesn't know stay in the log until the cycle ends, and not only until new opponents come.
    public abstract bool KeepsOwnLog { get; }

    /// True if an artifact of an unknown set drops the whole card, and not only itself.
    public abstract bool IsStrictAboutGear { get; }

    /// True if the save keeps its note of an ended cycle that had too few battles for a chest.
    public abstract bool KeepsUnpaidNote { get; }

    /// True if barrels count the wins of a day, false for those of the cycle.
    public abstract bool CountsDays { get; }

    /// True if the last known score stands in where the server doesn't tell one. Then nobody hears of the failure.
    public abstract bool HidesScoreFailure { get; }

    /// How the names of the server's functions begin. The other one reports a battle that the server didn't see.
    public abstract string FunctionPrefix { get; }
    public abstract string UpdateScoreFunction { get; }

    public IArenaTierConfigProvider Tiers => field ??= CreateTiers();
    public IArenaStatsService Stats => StatsService;
    public IArenaManager Manager => ManagerService;
    public IArenaBattleManager Battles => BattleManager;
    public IArenaCycleFinalizer Finalizer => FinalizerService;
    public IArenaRewardsHandler Rewards => field ??= services.Create<ArenaRewardsHandler>(this);

    internal ArenaStatsService StatsService => field ??= services.Create<ArenaStatsService>(this);
    internal ArenaSyncManager ManagerService => field ??= services.Create<ArenaSyncManager>(this);
    internal ArenaBattleManager BattleManager => field ??= services.Create<ArenaBattleManager>(this);
    internal ArenaCycleFinalizer FinalizerService => field ??= services.Create<ArenaCycleFinalizer>(this);
    internal ArenaBackendServices Backend => field ??= services.Create<ArenaBackendServices>(this);
    internal RuzOriBattleCardGenerator Opponents => field ??= services.Create<RuzOriBattleCardGenerator>(this);
    internal ArenaBattleCardFactory Cards => field ??= services.Create<ArenaBattleCardFactory>(this);
    internal InitSessionDTOToSessionInitModelMapper SessionMapper => field ??= services.Create<InitSessionDTOToSessionInitModelMapper>(this);
    internal RuzOriEventDTOToEventModelMapper CycleMapper => field ??= services.Create<RuzOriEventDTOToEventModelMapper>(this);
    internal PotentialBattleDtoToBattleCardModelMapper CardDtoMapper => field ??= services.Create<PotentialBattleDtoToBattleCardModelMapper>(this);
    internal BattleLogDtoToBattleCardModel LogDtoMapper => field ??= services.Create<BattleLogDtoToBattleCardModel>(this);
    internal PotentialBattleSDOToBattleCardMapper SavedCardMapper => field ??= services.Create<PotentialBattleSDOToBattleCardMapper>(this);
    internal PotentialBattleSDOToBattleLogMapper SavedLogMapper => field ??= services.Create<PotentialBattleSDOToBattleLogMapper>(this);

    public abstract IArenaSaveData SaveOf(PlayerData data);

    /// Of the tier in which the cycle began.
    public abstract IRuzOriVictoryMilestonesProvider MilestonesOf(TierType startingTier);

    /// Where a card's battle is fought.
    public abstract IReadOnlyList<BattleMapOption> MapsFor(BattleCardModel card);

    /// What wins bring, in all tiers.
    public abstract IEnumerable<Game.Rewards.PlayerReward> VictoryRewards { get; }

    /// What a win brings in this tier.
    public abstract Game.Rewards.PlayerReward? DrawVictoryReward(TierType tier);

    /// Makes a list of opponents complete, where the server sends too few.
    public virtual int BotsIn(TierModel? tier) => 0;
    internal virtual void CompleteCards(IArenaCycleRecord cycle, int score, List<BattleCardModel> cards) { }

    /// Who stands in for an empty party, and with which rank.
    internal abstract (int BaseId, int Rank) PlaceholderHero(CharacterClasses partyClass);
    internal abstract bool ShowsEmptyParties { get; }

    /// Of a party that the server has sent, with the power that it names.
    internal virtual int PowerOf(int sent, IReadOnlyList<ICharacter> heroes, ICharacter? dragon) => sent;

    public abstract IBattleStageData CreateStage(BattleCardModel card, ICharacterFactory characters);

    /// Adds what only this arena's battles have.
    internal abstract BattleRequest Describe(BattleCardModel card, BattleRequest request);

    /// Null for battles elsewhere.
    public abstract BattleCardModel? CardOf(BattleInfo battle);
    public abstract int CycleOf(BattleInfo battle);

    internal virtual void CountBattle(IPlayerSideQuestManager missions) { }
    internal virtual void CountBarrel(IPlayerSideQuestManager missions) { }
    internal abstract void CountVictory(ILiveEventsActionsNotifier events, TierType tier);

    public abstract void NotifyScoreChanged(IProjectContextSignalBus signals, IAnalyticsManager analytics, int score);
    public abstract void NotifyRewardsChanged(IProjectContextSignalBus signals);

    /// Runs when the server has told that a cycle is over.
    internal abstract void ListenToCycleEnd(SubscriptionSet listening, IProjectContextSignalBus signals, Action onCycleEnded);

    /// Tells the end of a cycle as soon as the clock says so. Only the raids arena does; the other one waits for the server.
    internal virtual void NotifyCycleEnded(IProjectContextSignalBus signals) { }

    /// Sends the arena's party. The raids arena does nothing here: its towers are sent when they change in the kingdom.
    internal virtual void UploadDefensePartyIfNeeded() { }
    internal virtual Task<bool> UploadDefenseParty() => Task.FromResult(true);

    protected abstract IArenaTierConfigProvider CreateTiers();
    protected BattleMapOption? MapOf(BattleCardModel card) => MapsFor(card) is [_, ..] maps ? maps[Math.Clamp(card.selectedMapIndex, 0, maps.Count - 1)] : null;
    protected static IRuzOriVictoryMilestonesProvider NoMilestones { get; } = new RuzOriVictoryMilestonesConfiguration([]);

    internal IArenaSaveData? SaveOf(ILocalPlayerProvider players) => players.LocalPlayer is { } player ? SaveOf(player.data) : null;
}

/// The names under which analytics hear of failures.
public sealed record ArenaErrorEventNames(string Refresh, string EndBattle, string StatsUpdate);

/// The server's error codes, and those that the game adds.
public sealed record ArenaErrorCodes(int BattleAlreadyWon, int NoEvents, int Own)
{
    public const int ClientSideErrorNoInternet = -2, UpdatedClientRequired = 3, ClassMismatch = 902;

    public int ClientErrorBattleInfoIsNull => Own;
    public int ClientErrorLocalPlayerIdNull => Own - 1;
    public int ClientErrorCycleEnded => Own - 2;
    public int ClientErrorBadParam => Own - 3;
    public int ClientBattleErrorEndedBattleNotReported => Own - 20;
    public int ClientBattleErrorStartedBattleNotReported => Own - 21;
    public int ClientBattleErrorCanceled => Own - 22;
    public int ClientErrorCycleEndedAfterBattle => Own - 23;

    internal Result<T> Failure<T>(int code, string? message = null) => new(new(message, code), Infrastructure.Values.ResultErrorReportMode.None);
}
