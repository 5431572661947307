using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Guilds;

/// A member's rank. The values don't reflect the order of authority.
public enum GuildRank { Member, Leader, Officer }

public static class GuildRankExtensions
{
    public static bool ShouldDisplayLabel(this GuildRank guildRank) => guildRank != GuildRank.Member;

    /// A number for sorting guild members by rank: 0 for ordinary members, and the highest one for the leader.
    public static int ToAuthoritySortOrder(this GuildRank guildRank) => guildRank switch
    {
        GuildRank.Member => 0,
        GuildRank.Officer => 1,
        GuildRank.Leader => 2,
        _ => Unknown(guildRank, 0),
    };

    public static string ToDisplayString(this GuildRank guildRank) => guildRank switch
    {
        GuildRank.Member => "",
        GuildRank.Leader => "Guilds.Leader".Translate(),
        GuildRank.Officer => "Guilds.Officer".Translate(),
        _ => Unknown(guildRank, ""),
    };

    static T Unknown<T>(GuildRank rank, T instead)
    {
        VududuzLogger.LogWarning($"Unknown guild rank {rank}");
        return instead;
    }
}
