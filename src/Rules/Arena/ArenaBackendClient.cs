using System.Text.Json.Nodes;
using Game.Artifacts;
using Game.Characters;
using Game.Cloud;
using Game.Players;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.Arena;

/// Calls the backend functions of one arena. Both arenas have the same functions under different names. Callers report failures.
sealed class ArenaBackendClient(ArenaRules rules, IBackendServices backend, IPlayerArtifactsManager artifacts)
{
    public Task<Result<InitSessionDto>> InitSession(CancellationToken cancellationToken) => Ask<InitSessionDto>("event-initSession", cancellationToken);
    public Task<Result<ArenaScoreResponse>> GetPlayerScore(CancellationToken cancellationToken)
        => Ask<ArenaScoreResponse>("player-getScore", cancellationToken);
    public Task<Result<BattleLogsDTO>> GetBattleLogs(CancellationToken cancellationToken) => Ask<BattleLogsDTO>("battle-getLogs", cancellationToken);

    public Task<Result<PotentialBattlesDTO>> GeneratePotentialBattles(int count, CancellationToken cancellationToken) =>
        Ask<PotentialBattlesDTO>("battle-generatePotential", cancellationToken, ("count", count));

    public Task<Result<ArenaLeaderboardDto>> GetLeaderboard(CancellationToken cancellationToken) =>
        Ask<ArenaLeaderboardDto>("player-getLeaderboard", cancellationToken, ("spotsCount", GameConsts.RuzOri.LEADERBOARD_RECORDS_COUNT));

    /// Reports an arena battle against a bot, which the server doesn't know, with the change of the player's score. eventId is the id of the arena cycle. The
    /// server counts the battle once, by its id and end time.
    public Task<Result<ArenaScoreResponse>> UpdateScore(int scoreDelta, int eventId, IArenaOpponentRecord battle, CancellationToken cancellationToken) =>
        Ask<ArenaScoreResponse>(rules.UpdateScoreFunction, cancellationToken,
            ("scoreDelta", scoreDelta), ("eventId", eventId), ("battleId", battle.battleId), ("endTime", battle.endTime));

    public async Task<Result<ArenaScoreResponse>> ReportBattle(IArenaOpponentRecord battle, CancellationToken cancellationToken)
    {
        if (battle.attackingPartyPower < 1) return Refuse<ArenaScoreResponse>($"Attempted to report {rules.LogName}battle with invalid army power");
        if (battle.Attackers.Count == 0) return Refuse<ArenaScoreResponse>($"Attempted to report {rules.LogName}battle with empty attacking party");
        List<(string, object?)> report =
        [
            ("potentialBattleId", battle.serverId), ("attackingPartyPower", battle.attackingPartyPower), ("result", (int)battle.battleResult),
            ("attackingPartyCharacters", battle.Attackers.Select(Reduced).ToList()), ("battleId", battle.battleId), ("endTime", battle.endTime),
        ];
        if (battle.AttackingDragon is { } dragon) report.Add(("attackingDragon", Reduced(dragon)));
        return await Ask<ArenaScoreResponse>("battle-report", cancellationToken, [.. report]);
    }

    /// Uploads the defense party, ordered by position. In the raids arena also the class of its tower.
    public async Task<Result<SetDefensePartyResponseDTO>> SetDefenseParty(
        IReadOnlyList<ICharacter> party, ICharacter? dragon, CancellationToken cancellationToken, params (string, object?)[] tower)
    {
        if (party.Count > IPlayer.PARTY_MAX_SIZE)
            return Refuse<SetDefensePartyResponseDTO>(
                $"Attempted to set {rules.LogName}defense party character with invalid position (position: {party.Count - 1})");
        List<ArtifactInstanceData> equippedArtifacts = [];
        foreach (var hero in party) artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        List<(string, object?)> sent =
        [
            .. tower, ("power", PowerCalculationHelper.CalcPartyStrength(party, dragon)),
            ("characters", party.Select((hero, index) => WithClass(new(hero.Data) { positionIndex = index })).ToList()),
            ("artifacts", BackendJsonSerializer.Write(equippedArtifacts)),
        ];
        if (dragon?.Data is { } data) sent.Add(("dragon", WithClass(data)));
        return await Ask<SetDefensePartyResponseDTO>("player-setDefenseParty", cancellationToken, [.. sent]);
    }

    /// Logs an error for an invalid call, which isn't sent to the server.
    Result<T> Refuse<T>(string reason)
    {
        VududuzLogger.LogReportedError(reason);
        return rules.ErrorCodes.Failure<T>(rules.ErrorCodes.ClientErrorBadParam);
    }

    /// A dragon that attacks in the arena as JSON, with only the values that the server needs for the report about the battle.
    static string Reduced(CharacterData character) => WithClass(new(character.baseId, character.level, character.rank, character.ascensionLevel));

    static string WithClass(CharacterData character)
    {
        var json = JsonNode.Parse(BackendJsonSerializer.Write(character))!;
        json["characterClass"] = DataLoader.GetCharactersBaseDataByID(character.baseId) is { IsSupported: true } known ? (int)known.classId : 0;
        return json.ToJsonString();
    }

    Task<Result<T>> Ask<T>(string function, CancellationToken cancellationToken, params (string, object?)[] parameters) =>
        backend.ExecuteRemoteFunctionWithData<T>(
            rules.FunctionPrefix + function, backend.Parameters(parameters), cancellationToken, useAdvancedJsonParser: function == "battle-generatePotential");
}
