using Game.Arena;
using Game.Identity;

namespace Game.Leaderboards;

public sealed class StageLeaderboardResponseDTO
{
    public StageLeaderboardEntryDTO[]? entries;
    /// The time in milliseconds in which a player must win the stage to get on its leaderboard. Null while there are free places.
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

/// The data of a character that a leaderboard shows. A baseId below 1 means an empty place in the party.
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
