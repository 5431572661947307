/*
 * Wraps the guild boss functions of the server in typed methods, so that callers handle enums and
 * response classes instead of function names and raw parameters. Each method of
 * GuildBossBackendServices turns its arguments into pairs of name and value and hands them to
 * Call, which adds the common prefix and runs the function through IBackendServices. The answer
 * arrives as a Result, whose IsOk must be checked before Value is read. The response classes
 * mirror the server's JSON, so their field names are part of the protocol.
 */
using Game.Characters;
using Game.Cloud;

namespace Game.GuildBosses.Services;

/// Calls the server's functions for guild bosses. Failed calls aren't repeated; the caller must do that.
public interface IGuildBossBackendServices
{
    /// <summary>
    /// The result can be Ok and still hold no cycleData, so callers check both.
    /// </summary>
    Task<Result<GetCycleDataResponseDTO>> GetCurrentCycleData(GuildBossCategory category, CancellationToken cancellationToken = default);
    Task<Result<GetCycleDataResponseDTO>> GetCycleData(GuildBossCategory category, string cycleId, CancellationToken cancellationToken = default);
    Task<Result<GetAttackerLogResponseDTO>> GetAttackerLog(
        GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty, CancellationToken cancellationToken = default);
    Task<Result<StartBattleResponseDTO>> StartBattle(GuildBossCategory category, GuildBossType bossType,
        GuildBossDifficulty difficulty, CancellationToken cancellationToken = default);
    Task<Result<ReportBattleResponseDTO>> ReportBattle(GuildBossReportRequestData requestData, CancellationToken cancellationToken = default);
}

sealed class GuildBossBackendServices(IBackendServices backend) : IGuildBossBackendServices
{
    public Task<Result<GetCycleDataResponseDTO>> GetCurrentCycleData(GuildBossCategory category, CancellationToken cancellationToken) =>
        Call<GetCycleDataResponseDTO>("getCurrentCycleData", cancellationToken, ("category", $"{category}"));

    public Task<Result<GetCycleDataResponseDTO>> GetCycleData(GuildBossCategory category, string cycleId, CancellationToken cancellationToken) =>
        Call<GetCycleDataResponseDTO>("getCycleData", cancellationToken, ("category", $"{category}"), ("cycleId", cycleId));

    public Task<Result<GetAttackerLogResponseDTO>> GetAttackerLog(
        GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty, CancellationToken cancellationToken) =>
        Call<GetAttackerLogResponseDTO>("getAttackerLog", cancellationToken,
            ("category", $"{category}"), ("cycleId", cycleId), ("bossType", Small(bossType)), ("difficulty", Small(difficulty)));

    public Task<Result<StartBattleResponseDTO>> StartBattle(GuildBossCategory category,
        GuildBossType bossType, GuildBossDifficulty difficulty, CancellationToken cancellationToken) =>
        Call<StartBattleResponseDTO>("startBattle", cancellationToken, ("category", $"{category}"),
            ("bossType", Small(bossType)), ("difficulty", Small(difficulty)));

    public Task<Result<ReportBattleResponseDTO>> ReportBattle(GuildBossReportRequestData requestData, CancellationToken cancellationToken)
    {
        List<(string, object?)> parameters =
        [
            ("category", $"{requestData.category}"), ("bossType", Small(requestData.bossType)),
            ("difficulty", Small(requestData.difficulty)), ("damage", requestData.damage),
            ("bossMaxHealth", requestData.bossMaxHealth), ("energySpent", requestData.energySpent),
            ("power", requestData.power), ("characters", requestData.characters),
            ("timestamp", requestData.timestamp), ("nonce", requestData.nonce),
        ];
        // The dragon is left out altogether, instead of being sent as null or empty, when the
        // request has none.
        if (!string.IsNullOrEmpty(requestData.dragon)) parameters.Add(("dragon", requestData.dragon));
        return Call<ReportBattleResponseDTO>("reportBattle", cancellationToken, [.. parameters]);
    }

    static string Small<T>(T value) where T : struct, Enum => $"{value}".ToLowerInvariant();

    /// <summary>
    /// The prefix is added here only, so "getCycleData" is sent as "guilds-boss-getCycleData". A
    /// wrong name fails only at run time, since the compiler can't check these strings.
    /// </summary>
    Task<Result<T>> Call<T>(string function, CancellationToken cancellationToken, params (string, object?)[] parameters) =>
        backend.ExecuteRemoteFunctionWithData<T>($"guilds-boss-{function}", backend.Parameters(parameters), cancellationToken, useAdvancedJsonParser: true);
}

public sealed class GetCycleDataResponseDTO
{
    public GuildBossCycleData? cycleData;
    /// The guild bosses and difficulties that the guild has unlocked in all cycles so far.
    public GuildBossLifetimeData? lifetimeData;
    /// <summary>
    /// Damage in the cycle of cycleData, by boss type and then by difficulty. Null can stand at
    /// each level; GuildBossDataManager skips such entries and keeps what is saved.
    /// </summary>
    public Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, SpecificBossData?>?>? bossDataPerType;

    public sealed class SpecificBossData
    {
        public int totalDamage, playerTotalDamage;
        public bool didKill;
    }
}

public sealed class GuildBossLifetimeData
{
    public Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, SpecificBossData?>?>? bossDataPerType;

    public sealed class SpecificBossData
    {
        /// <summary>
        /// Only true has an effect: GuildBossDataManager can raise the highest unlocked difficulty
        /// with it, but false doesn't lower it.
        /// </summary>
        public bool isUnlocked;
    }
}

public sealed class GetAttackerLogResponseDTO
{
    public AttackerLogDTO[]? attackers;

    public sealed class AttackerLogDTO
    {
        public string? userId;
        public int totalDamage, totalEnergySpent;
        public PartyDTO? party;
    }

    public sealed class PartyDTO
    {
        public int power;
        public List<CharacterData>? characters;
        public CharacterData? dragon;
    }
}

/// The guild boss's state after the reported battle.
public sealed class ReportBattleResponseDTO
{
    /// <summary>
    /// The report sends a timestamp but no cycle id, so this answer tells which cycle is meant.
    /// </summary>
    public string? cycleId;
    public int totalDamage, playerTotalDamage;
    public bool didKill;
}

public sealed class StartBattleResponseDTO
{
    public string? cycleId;
    public int totalDamage;
    public bool didKill;
}
