using Game.Battles;
using Game.Characters;
using Game.Cloud;

namespace Game.Leaderboards;

/// Calls the server's functions for leaderboards. Failed calls aren't repeated, and the caller must inform the player.
public interface IStageLeaderboardBackendServices
{
    Task<Result<StageLeaderboardPostRunResponseDTO>> PostRun(StageLeaderboardKey key,
        BattleCompletionStats completionStats, IReadOnlyList<ICharacter> party, ICharacter? dragon,
        long timestamp, CancellationToken cancellationToken = default);
    Task<Result<StageLeaderboardResponseDTO>> GetLeaderboard(StageLeaderboardKey key, CancellationToken cancellationToken = default);
    Task<Result<StageLeaderboardTeamResponseDTO>> GetTeam(StageLeaderboardKey key, string userId, CancellationToken cancellationToken = default);
}
