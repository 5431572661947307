using Game.Identity;

namespace Game.Arena;

// The records in this file are answers of the server's arena functions, with the server's field names. Times are timestamps; results are from the attacker's
// point of view.

public sealed class InitSessionDto
{
    public EventDto[]? events;
    public PlayerDTO? player;
}

public sealed class EventDto
{
    public int id, cycleNumber;
    public long startDate, endDate;

    /// The hero class that may fight on each day of the cycle. Only in the raids arena.
    public int[]? dailyClasses;
}

public sealed class PlayerDTO
{
    public int id, score, cycleStartScore, cycleStartTierId;
    public bool isActive;
}

public sealed class PotentialBattlesDTO
{
    public PotentialBattleDTO[]? items;
}

public sealed class PotentialBattleDTO
{
    public int potentialBattleId;
    public string? defenderDisplayName, attackerDisplayName, defenderFirebaseId, attackerFirebaseId, defenderGuildTag, attackerGuildTag;
    public TowersArenaCharacterPartyDto? party;

    /// The index of the battle's map in the list of maps for the player's arena tier. -1 for a random one.
    public int selectedMapIndex = -1;
    public int battleResult = (int)BattleResult.None;
    public ScoresDTO? attackStats, defendStats;
    public long endTime;

    /// True if the player was the attacker.
    public bool isAttack;
    public int attackerScore, defenderScore;

    /// The hero class and the level of the tower. Only in the raids arena.
    public int partyClass, towerLevel;
}

public sealed class ScoresDTO
{
    public int winScoreDelta, loseScoreDelta;

    public ScoreStats ToStats() => new(winScoreDelta, loseScoreDelta);
}

public sealed class BattleLogsDTO
{
    public BattleLogDTO[]? items;
}

public sealed class BattleLogDTO
{
    public int id, result;
    public PotentialBattleDTO? potentialBattle;
}

public sealed class ArenaScoreResponse
{
    public bool success;
    public int score;
}

public sealed class SetDefensePartyResponseDTO
{
    public bool success;
}

public sealed class ArenaLeaderboardDto
{
    public ArenaLeaderboardRecordDto[]? leaderboard;
}

public sealed class ArenaLeaderboardRecordDto
{
    public string userId = "";
    public int rank, score;
    public string? name, guildTag;
    public AvatarDto? avatar;
}
