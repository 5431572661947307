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

/// The rules and services of one of the two arenas. The subclasses contain what differs between them.
public abstract class ArenaRules(Container services)
{
    public const int POTENTIAL_BATTLES_COUNT = 10;

    /// The number of arena battles that a player must fight in a weekly cycle to get a chest at its end.
    public const int MIN_BATTLE_COUNT_FOR_REWARDS = 5;

    public abstract UnlockItemType UnlockItem { get; }
    public abstract EnergyType Tickets { get; }
    public abstract ArenaErrorCodes ErrorCodes { get; }

    public abstract string AnalyticsName { get; }
    public abstract ArenaErrorEventNames ErrorEvents { get; }

    /// The name under which diamonds that the player spends on new opponents in this arena are reported to analytics.
    public abstract string DiamondSink { get; }
    public abstract string BattleSource { get; }

    /// The arena's name in log messages, put before "battle".
    internal virtual string LogName => "";

    /// The number of failed attempts to report an arena battle to the server after which the battle is given up and doesn't count.
    public abstract int MaxReportAttempts { get; }

    /// True if the arena's battle log keeps battles that the server doesn't know until the weekly cycle ends. False if it only keeps them until the opponents
    /// are refreshed.
    public abstract bool KeepsOwnLog { get; }

    /// True if an opponent who has an artifact of an unknown set isn't offered at all. False if only this artifact is ignored.
    public abstract bool IsStrictAboutGear { get; }

    /// True if the save keeps its record of an ended arena cycle for which the player gets no chest, because he has fought too few battles.
    public abstract bool KeepsUnrewardedCycles { get; }

    /// True if the rewards for arena victories depend on the victories of a day, false if they depend on those of the whole arena cycle.
    public abstract bool CountsDays { get; }

    /// True if the player's last known arena score is used when the server doesn't send one, without showing an error.
    public abstract bool HidesScoreFailure { get; }

    /// The prefix of the names that this arena's functions have on the server.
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
    internal ArenaBackendClient Backend => field ??= services.Create<ArenaBackendClient>(this);
    internal RuzOriBattleCardGenerator Opponents => field ??= services.Create<RuzOriBattleCardGenerator>(this);
    internal ArenaBattleCardCompleter Cards => field ??= services.Create<ArenaBattleCardCompleter>(this);
    internal InitSessionDTOToSessionInitModelMapper SessionMapper => field ??= services.Create<InitSessionDTOToSessionInitModelMapper>(this);
    internal RuzOriEventDTOToEventModelMapper CycleMapper => field ??= services.Create<RuzOriEventDTOToEventModelMapper>(this);
    internal PotentialBattleDtoToBattleCardModelMapper CardDtoMapper => field ??= services.Create<PotentialBattleDtoToBattleCardModelMapper>(this);
    internal BattleLogDtoToBattleCardModel LogDtoMapper => field ??= services.Create<BattleLogDtoToBattleCardModel>(this);
    internal PotentialBattleSDOToBattleCardMapper SavedCardMapper => field ??= services.Create<PotentialBattleSDOToBattleCardMapper>(this);
    internal PotentialBattleSDOToBattleLogMapper SavedLogMapper => field ??= services.Create<PotentialBattleSDOToBattleLogMapper>(this);

    public abstract IArenaSaveData SaveOf(PlayerData data);

    /// The rewards for numbers of victories in the arena, by the tier in which the player began the arena's weekly cycle.
    public abstract IRuzOriVictoryMilestonesProvider MilestonesOf(TierType startingTier);

    /// The battle maps on which this opponent in the arena can be fought.
    public abstract IReadOnlyList<ArenaBattleMap> MapsFor(BattleCardModel card);

    /// All rewards that a victory in this arena can bring, in all of its tiers.
    public abstract IEnumerable<Game.Rewards.PlayerReward> VictoryRewards { get; }

    /// A random reward for an arena victory in this tier. Null if the tier gives none.
    public abstract Game.Rewards.PlayerReward? DrawVictoryReward(TierType tier);

    /// The number of simulated opponents that complete the player's list of arena opponents in this tier, if the server sends too few.
    public virtual int BotsIn(TierModel? tier) => 0;
    internal virtual void CompleteCards(IArenaCycleRecord cycle, int score, List<BattleCardModel> cards) { }

    /// The id and rank of the hero who is shown instead of an opponent's party if that is empty.
    internal abstract (int BaseId, int Rank) PlaceholderHero(CharacterClasses partyClass);
    internal abstract bool ShowsEmptyParties { get; }

    /// The power of an opponent's party that was received from the server. By default the value that the server sent.
    internal virtual int PowerOf(int sent, IReadOnlyList<ICharacter> heroes, ICharacter? dragon) => sent;

    public abstract IBattleStageData CreateStage(BattleCardModel card, ICharacterFactory characters);

    /// Adds settings that only this arena's battles have.
    internal abstract BattleRequest Describe(BattleCardModel card, BattleRequest request);

    /// The data of the opponent against whom this battle is fought. Null if it isn't a battle of this arena.
    public abstract BattleCardModel? CardOf(BattleInfo battle);
    public abstract int CycleOf(BattleInfo battle);

    internal virtual void CountBattle(IPlayerSideQuestManager missions) { }
    internal virtual void CountBarrel(IPlayerSideQuestManager missions) { }
    internal abstract void CountVictory(ILiveEventsActionsNotifier events, TierType tier);

    public abstract void NotifyScoreChanged(IProjectContextSignalBus signals, IAnalyticsManager analytics, int score);
    public abstract void NotifyRewardsChanged(IProjectContextSignalBus signals);

    internal abstract void ListenToCycleEnd(SubscriptionSet subscriptions, IProjectContextSignalBus signals, Action onCycleEnded);

    /// Fires the signal that the arena's cycle has ended, when its time is over. Only used by the raids arena. For the main arena, the server reports the
    /// end.
    internal virtual void NotifyCycleEnded(IProjectContextSignalBus signals) { }

    /// Uploads the defense party. Does nothing in the raids arena, whose towers are uploaded when they change in the kingdom.
    internal virtual void UploadDefensePartyIfNeeded() { }
    internal virtual Task<bool> UploadDefenseParty() => Task.FromResult(true);

    protected abstract IArenaTierConfigProvider CreateTiers();
    protected ArenaBattleMap? MapOf(BattleCardModel card) => MapsFor(card) is [_, ..] maps ? maps[Math.Clamp(card.selectedMapIndex, 0, maps.Count - 1)] : null;
    protected static IRuzOriVictoryMilestonesProvider NoMilestones { get; } = new RuzOriVictoryMilestonesConfiguration([]);

    internal IArenaSaveData? SaveOf(ILocalPlayerProvider players) => players.LocalPlayer is { } player ? SaveOf(player.data) : null;
}

/// The names of an arena's analytics events for failed server requests: loading new opponents, reporting the end of a battle, and updating the arena's
/// screen.
public sealed record ArenaErrorEventNames(string Refresh, string EndBattle, string StatsUpdate);

/// The error codes of an arena. NoEvents means that no cycle is running. Own is the first of the codes that the game itself uses, which count down from
/// there.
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
