using Game.Characters;

namespace Game.Arena;

/// The player's score and tier, and the schedule of cycles. Times are local.
public interface IArenaStatsService
{
    enum UpdateStatsError { ServerError, UpdatedClientRequired, NoEvents, LocalPlayerIdNull }

    /// Raised when a weekly cycle of the arena begins or is already running at the start, and each day when the raids arena changes its hero class. The
    /// parameters tell whether the player sees this cycle for the first time, and when it ends.
    event Action<bool, DateTime>? OnCycleInProgress;
    event Action? OnCycleEnded;
    event Action<DateTime>? OnCycleWillStart;

    /// Raised when the hero class of the day changes. Only in the raids arena.
    event Action<CharacterClasses>? OnActiveClassChanged;

    /// Raised when loading the player's arena score or the arena's cycles has failed, with the server's error code.
    event Action<UpdateStatsError, int>? OnServerError;

    /// All tiers of the arena, lowest first.
    IReadOnlyList<TierModel> Tiers { get; }
    TierModel? CurrentTier { get; }

    /// The player's arena tier. Null until the server has sent the arena's data.
    TierType? CurrentTierType { get; }
    int Score { get; set; }
    int CurrentCycleVictories { get; }
    int CurrentDayVictories { get; }

    /// The tier in which the player started the arena's current cycle, which lasts a week. Null before the server has answered.
    TierType? CycleStartingTier { get; }
    CharacterClasses? ActiveClass { get; }

    /// True if the last request for the arena's cycles failed.
    bool IsUnanswered { get; }

    /// False between two arena cycles, when battles don't count for the arena.
    bool IsCycleInProgress { get; }

    /// Seconds until the running arena cycle ends. 0 between two cycles.
    long SecondsRemaining { get; }
    EventModel? GetCurrentEventModel();

    /// Loads the player's arena score and the dates of the arena cycles from the server. Calls during a running request wait for the same answer.
    Task UpdateStatsFromBackend(CancellationToken cancellationToken = default);

    /// Uploads the defense party, once after each update of the game.
    void SetDefensePartyIfNeeded(CancellationToken cancellationToken = default);

    /// Uploads the party that defends the player in the arena immediately. False if that failed.
    Task<bool> ForceResyncDefenseParty(CancellationToken cancellationToken = default);
}

public interface IRuzOriStatsService : IArenaStatsService;

public interface ITowersArenaStatsService : IArenaStatsService;

public readonly record struct RuzOriScoreChangedSignal(int newScore);

public readonly record struct TowersArenaScoreChangedSignal(int newScore);

/// Fired when the raids arena, where only heroes of one class may fight each day, changes to the next class. Contains the number of that class.
public readonly record struct TowersArenaActiveClassChangedSignal(int activeClass);

public readonly record struct RuzOriCycleRewardsAvailabilityChangedSignal;

public readonly record struct TowersArenaCycleRewardsAvailabilityChangedSignal;
