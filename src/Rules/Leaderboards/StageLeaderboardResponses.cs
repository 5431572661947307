using Game.Arena;
using Game.Identity;

namespace Game.Leaderboards;

public sealed class StageLeaderboardResponseDTO
{
    public StageLeaderboardEntryDTO[]? entries;
    /// A run must be faster to come in; null while there is room.
    public long? cutoffMs;
}

public sealed class StageLeaderboardEntryDTO
{
    public string userId = "";
    public int rank, turns, power;
    public long timeMs, date;
    public string? name, guildTag;
    public AvatarDto? avatar;
    public StageLeaderboardCharacterDTO[]? heroes;
    public StageLeaderboardCharacterDTO? dragon;
}

/// Only what a list shows of a character. A baseId below 1 is nobody's.
public sealed class StageLeaderboardCharacterDTO
{
    public int baseId, level, rank, ascensionLevel;
}

public sealed class StageLeaderboardTeamResponseDTO
{
    public TowersArenaCharacterPartyDto? team;
}

public sealed class StageLeaderboardPostRunResponseDTO
{
    public bool posted;
    public int? rank;
    public long? cutoffMs;
}
