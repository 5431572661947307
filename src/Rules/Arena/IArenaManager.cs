using Game.Characters;
using Game.Cloud;

namespace Game.Arena;

/// Between the server and the save: who can be attacked, and what was fought.
public interface IArenaManager
{
    /// Once for each answer of the server about the cycles.
    event Action? OnSessionInitialized;

    SessionInitModel? SessionInitModel { get; }

    /// -1 between two cycles.
    int CurrentCycleId { get; }
    TierModel? CurrentTier { get; }

    /// Null between two cycles, and until the server has told of this one.
    IArenaCycleRecord? CurrentCycleProgress { get; }

    Task<Result<SessionInitModel>> InitSession(CancellationToken cancellationToken);

    /// Ten new opponents.
    Task<Result<IReadOnlyList<BattleCardModel>>> GeneratePotentialBattles(CancellationToken cancellationToken);

    /// The saved ones; new ones where none is left to fight.
    Task<Result<IReadOnlyList<BattleCardModel>>> GetPotentialBattles(CancellationToken cancellationToken);

    /// Sends all that is owed. A win that counts is paid in the same save.
    Task<Result<IReadOnlyList<ArenaBattlePayout>>> ReportUnreportedBattles(CancellationToken cancellationToken);

    /// The payments of wins that the server counted only after their results were shown. Each is returned once.
    IReadOnlyList<ArenaBattlePayout> TakeLateMilestones();

    /// The newest first.
    Task<Result<ArenaBattleLogsResult>> GetBattleLogs(CancellationToken cancellationToken);
    Task<Result<int>> GetPlayerScore(CancellationToken cancellationToken);
    Task<Result<IReadOnlyList<ArenaLeaderboardRecordDto>>> GetLeaderboard(CancellationToken cancellationToken);

    /// Null for a cycle that the server doesn't know, or that hasn't begun.
    IArenaBattleRecord? GetBattleSdo(long battleId, int eventId);

    /// For a battle that ended too late to count: it is never reported.
    bool TryRemoveBattleSdo(long battleId, int eventId);
}

/// Without the server's part, a list may be shorter than it was.
public sealed record ArenaBattleLogsResult(IReadOnlyList<BattleLogModel> Logs, bool IsServerPartMissing);

/// A battle that the server has counted, and what it brought. All of it is given already.
public sealed record ArenaBattlePayout(int EventId, long BattleId, bool IsWon, int Score)
{
    /// The tier's reward for a win: medals, or what was drawn.
    public Rewards.PlayerReward? MedalReward { get; init; }

    /// Reached by this win.
    public Rewards.MilestoneReward? Milestone { get; init; }

    /// What was in the milestone's barrel, if it was one.
    public Completion.ResolvedContainerReward? Barrel { get; init; }

    /// The milestone's reward, if it was no barrel.
    public Rewards.PlayerReward? PlainReward { get; init; }
}

public interface IRuzOriManager : IArenaManager
{
    /// Sends the party that others fight. False where it didn't arrive.
    Task<bool> SetDefenseParty(IReadOnlyList<ICharacter> party, ICharacter? dragon);
}

public interface ITowersArenaManager : IArenaManager
{
    /// An empty tower gets somebody to stand in.
    Task<bool> SetDefenseParty(CharacterClasses towerClass, int towerLevel,
        IReadOnlyList<ICharacter> party, ICharacter? dragon, CancellationToken cancellationToken = default);
}
