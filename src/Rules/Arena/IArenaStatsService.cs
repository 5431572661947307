using Game.Characters;

namespace Game.Arena;

/// Where the player stands in an arena, and what the clock does there. Times are local.
public interface IArenaStatsService
{
    enum UpdateStatsError { ServerError, UpdatedClientRequired, NoEvents, LocalPlayerIdNull }

    /// Whether the player sees this cycle for the first time, and its end.
    event Action<bool, DateTime>? OnCycleInProgress;
    event Action? OnCycleEnded;
    event Action<DateTime>? OnCycleWillStart;

    /// Never in the arena, whose days have no class.
    event Action<CharacterClasses>? OnActiveClassChanged;

    /// With the server's code.
    event Action<UpdateStatsError, int>? OnServerError;

    /// The lowest first.
    IReadOnlyList<TierModel> Tiers { get; }
    TierModel? CurrentTier { get; }

    /// None before the first cycle.
    TierType? CurrentTierType { get; }
    int Score { get; set; }
    int CurrentCycleVictories { get; }
    int CurrentDayVictories { get; }

    /// None before the server has answered.
    TierType? CycleStartingTier { get; }
    CharacterClasses? ActiveClass { get; }

    /// The last question about the cycles had no answer.
    bool IsUnanswered { get; }

    /// Between two cycles nothing that happens in the arena counts.
    bool IsCycleInProgress { get; }

    /// Of the running cycle; 0 between two.
    long SecondsRemaining { get; }
    EventModel? GetCurrentEventModel();

    /// Those who ask while it runs wait for the same answer.
    Task UpdateStatsFromBackend(CancellationToken cancellationToken = default);

    /// Sends the defense once for each build of the game.
    void SetDefensePartyIfNeeded(CancellationToken cancellationToken = default);

    /// False where it didn't arrive.
    Task<bool> ForceResyncDefenseParty(CancellationToken cancellationToken = default);
}

public interface IRuzOriStatsService : IArenaStatsService;

public interface ITowersArenaStatsService : IArenaStatsService;

public readonly record struct RuzOriScoreChangedSignal(int newScore);

public readonly record struct TowersArenaScoreChangedSignal(int newScore);

/// The number of a class.
public readonly record struct TowersArenaActiveClassChangedSignal(int activeClass);

public readonly record struct RuzOriCycleRewardsAvailabilityChangedSignal;

public readonly record struct TowersArenaCycleRewardsAvailabilityChangedSignal;
