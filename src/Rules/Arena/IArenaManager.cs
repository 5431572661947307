using Game.Characters;
using Game.Cloud;

namespace Game.Arena;

/// Provides the arena's opponents, and reports the player's battles against them to the server. Keeps the save and the server in agreement.
public interface IArenaManager
{
    /// Raised whenever the server has sent the times of the arena's weekly cycles.
    event Action? OnSessionInitialized;

    SessionInitModel? SessionInitModel { get; }

    /// The id of the arena's running cycle. -1 between two cycles.
    int CurrentCycleId { get; }
    TierModel? CurrentTier { get; }

    /// The player's record in the running cycle. Null between two cycles, and until the server has answered.
    IArenaCycleRecord? CurrentCycleProgress { get; }

    Task<Result<SessionInitModel>> InitSession(CancellationToken cancellationToken);

    /// Requests ten new opponents for the player in the arena.
    Task<Result<IReadOnlyList<BattleCardModel>>> GeneratePotentialBattles(CancellationToken cancellationToken);

    /// Returns the player's saved opponents in the arena, or requests new ones if all have been fought.
    Task<Result<IReadOnlyList<BattleCardModel>>> GetPotentialBattles(CancellationToken cancellationToken);

    /// Reports all finished arena battles that the server doesn't know yet. If a battle ended in time to count for its arena cycle, its rewards are saved
    /// together with the result.
    Task<Result<IReadOnlyList<GrantedArenaRewards>>> ReportUnreportedBattles(CancellationToken cancellationToken);

    /// Rewards of victories that the server counted only after their results were shown. Each is returned once.
    IReadOnlyList<GrantedArenaRewards> TakeLateMilestones();

    /// The player's latest arena battles, newest first.
    Task<Result<ArenaBattleLogsResult>> GetBattleLogs(CancellationToken cancellationToken);
    Task<Result<int>> GetPlayerScore(CancellationToken cancellationToken);
    Task<Result<IReadOnlyList<ArenaLeaderboardRecordDto>>> GetLeaderboard(CancellationToken cancellationToken);

    /// The saved record of an arena battle in the weekly cycle with the id `eventId`. Null if the battle isn't saved, if the server doesn't know the cycle,
    /// or if the cycle hasn't begun.
    IArenaOpponentRecord? GetBattleSdo(long battleId, int eventId);

    /// Removes an arena battle that ended too late to count, so that it is never reported to the server. False if no such battle is saved.
    bool TryRemoveBattleSdo(long battleId, int eventId);
}

/// The log of the player's arena battles. If the server couldn't be reached, it contains only those that are stored on this device.
public sealed record ArenaBattleLogsResult(IReadOnlyList<BattleLogModel> Logs, bool IsServerPartMissing);

/// An arena battle that the server has counted. The properties contain the rewards that the player has got for it.
public sealed record GrantedArenaRewards(int EventId, long BattleId, bool IsWon, int Score)
{
    /// The reward that the player's arena tier gives for each victory: medals, or a randomly selected reward.
    public Rewards.PlayerReward? MedalReward { get; init; }

    /// The reward for a certain number of arena victories that the player reached with this victory. Null if he reached none.
    public Rewards.MilestoneReward? Milestone { get; init; }

    /// The content of the barrel, a reward chest, that the reached milestone gives. Null if it gives no barrel.
    public Completion.ResolvedContainerReward? Barrel { get; init; }

    /// The reward for the number of arena victories that was reached with this battle, if it isn't a barrel, which is a chest with several rewards.
    public Rewards.PlayerReward? PlainReward { get; init; }
}

public interface IRuzOriManager : IArenaManager
{
    /// Uploads the party that defends the player against attacks in the arena. False if that failed.
    Task<bool> SetDefenseParty(IReadOnlyList<ICharacter> party, ICharacter? dragon);
}

public interface ITowersArenaManager : IArenaManager
{
    /// Uploads the party that defends one of the player's towers in the arena. For an empty tower it sends a placeholder hero. False if the upload failed.
    Task<bool> SetDefenseParty(CharacterClasses towerClass, int towerLevel,
        IReadOnlyList<ICharacter> party, ICharacter? dragon, CancellationToken cancellationToken = default);
}
