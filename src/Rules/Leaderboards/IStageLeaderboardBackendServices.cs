using Game.Battles;
using Game.Characters;
using Game.Cloud;

namespace Game.Leaderboards;

/// The boards on the server. Nothing is repeated here, and a failure is the caller's to tell.
public interface IStageLeaderboardBackendServices
{
    Task<Result<StageLeaderboardPostRunResponseDTO>> PostRun(StageLeaderboardKey key,
        BattleCompletionStats completionStats, IReadOnlyList<ICharacter> party, ICharacter? dragon,
        long timestamp, CancellationToken cancellationToken = default);
    Task<Result<StageLeaderboardResponseDTO>> GetLeaderboard(StageLeaderboardKey key, CancellationToken cancellationToken = default);
    Task<Result<StageLeaderboardTeamResponseDTO>> GetTeam(StageLeaderboardKey key, string userId, CancellationToken cancellationToken = default);
}
