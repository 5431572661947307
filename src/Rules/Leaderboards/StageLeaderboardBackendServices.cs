/*
 * Turns the leaderboard requests into calls of server functions. Each method adds its own values
 * to the stage and difficulty from CreateParameters, and Call passes them on and returns the
 * result as it comes. PostRun does the most, since it also gathers the party's artifacts and
 * serializes the characters.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Characters;
using Game.Cloud;
using Game.Players;

namespace Game.Leaderboards;

public sealed class StageLeaderboardBackendServices(IBackendServices backend, IPlayerArtifactsManager artifacts) : IStageLeaderboardBackendServices
{
    public Task<Result<StageLeaderboardPostRunResponseDTO>> PostRun(StageLeaderboardKey key,
        BattleCompletionStats completionStats, IReadOnlyList<ICharacter> party,
        ICharacter? dragon, long timestamp, CancellationToken cancellationToken)
    {
        // One list collects the artifacts of all heroes, so they are sent together and not per
        // hero. The dragon isn't part of the loop, though it counts towards the power below.
        List<ArtifactInstanceData> equippedArtifacts = [];
        foreach (var hero in party) artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        // Each call creates a new nonce, so sending the same run twice gives two different ones.
        // Characters are serialized one by one in party order, artifacts as a single list.
        var run = CreateParameters(key,
            ("timeMs", completionStats.timeTaken), ("turns", completionStats.turnsTaken), ("power", PowerCalculationHelper.CalcPartyStrength(party, dragon)),
            ("timestamp", timestamp), ("nonce", $"{Guid.NewGuid()}"),
            ("characters", party.Select(hero => BackendJsonSerializer.Write(hero.Data)).ToArray()),
            ("artifacts", BackendJsonSerializer.Write(equippedArtifacts)));
        // Without a dragon the entry is left out, not sent as null.
        if (dragon?.Data is { } data) run["dragon"] = BackendJsonSerializer.Write(data);
        return Call<StageLeaderboardPostRunResponseDTO>("stageLeaderboard-postRun", run, cancellationToken);
    }

    public Task<Result<StageLeaderboardResponseDTO>> GetLeaderboard(StageLeaderboardKey key, CancellationToken cancellationToken)
        => Call<StageLeaderboardResponseDTO>("stageLeaderboard-getLeaderboard", CreateParameters(key), cancellationToken);

    public Task<Result<StageLeaderboardTeamResponseDTO>> GetTeam(StageLeaderboardKey key, string userId, CancellationToken cancellationToken)
        => Call<StageLeaderboardTeamResponseDTO>("stageLeaderboard-getTeam", CreateParameters(key, ("userId", userId)), cancellationToken);

    /// <summary>
    /// The difficulty is sent by its name, such as Hard, so renaming an enum member changes what
    /// the server receives.
    /// </summary>
    Dictionary<string, object?> CreateParameters(StageLeaderboardKey key, params ReadOnlySpan<(string, object?)> more)
        => backend.Parameters([("stageId", key.stageId), ("difficulty", $"{key.difficulty}"), .. more]);

    Task<Result<T>> Call<T>(string function, Dictionary<string, object?> parameters, CancellationToken cancellationToken)
        => backend.ExecuteRemoteFunctionWithData<T>(function, parameters, cancellationToken, useAdvancedJsonParser: true);
}
