using Game.Identity;

namespace Game.Arena;

// What the server's functions answer, by their own names. Times are timestamps; results are the attacker's.

public sealed class InitSessionDto
{
    public EventDto[]? events;
    public PlayerDTO? player;
}

public sealed class EventDto
{
    public int id, cycleNumber;
    public long startDate, endDate;

    /// Only the raids arena's days have a class.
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

    /// At -1 the game chooses.
    public int selectedMapIndex = -1;
    public int battleResult = (int)BattleResult.None;
    public ScoresDTO? attackStats, defendStats;
    public long endTime;

    /// The player attacked.
    public bool isAttack;
    public int attackerScore, defenderScore;

    /// Only in the raids arena: whose tower it is.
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

public sealed class ArenaScoreDto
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
