/*
 * Turns guild join types and auto-kick limits into translated text, analytics names and day
 * counts. An unknown join type gives null, while an unknown limit goes through OrDefault, which
 * logs a warning and puts two weeks in its place, so a limit's text and its days agree.
 */
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Guilds;

public enum GuildJoinType { Open, InviteOnly }

public static class GuildJoinTypeExtensions
{
    public static string? ToDisplayString(this GuildJoinType guildJoinType) => guildJoinType switch
    {
        GuildJoinType.Open => "Guilds.Open".Translate(),
        GuildJoinType.InviteOnly => "Guilds.Request".Translate(),
        _ => null,
    };

    /// <summary>
    /// Fixed, untranslated names, so that the reports don't vary with the player's language.
    /// </summary>
    public static string? ToAnalyticsName(this GuildJoinType guildJoinType) => guildJoinType switch
    {
        GuildJoinType.Open => "Public",
        GuildJoinType.InviteOnly => "Private",
        _ => null,
    };

    /// <summary>
    /// The last arm serves TwoWeeks, both when it was set and when OrDefault put it in.
    /// </summary>
    public static string ToDisplayString(this AutoKickOutLimit autoKickOutLimit) => OrDefault(autoKickOutLimit) switch
    {
        AutoKickOutLimit.None => "Guilds.None".Translate(),
        AutoKickOutLimit.OneWeek => "Guilds.OneWeek".Translate(),
        AutoKickOutLimit.ThreeWeeks => "Guilds.ThreeWeeks".Translate(),
        AutoKickOutLimit.FourWeeks => "Guilds.FourWeeks".Translate(),
        AutoKickOutLimit.SixWeeks => "Guilds.SixWeeks".Translate(),
        _ => "Guilds.TwoWeeks".Translate(),
    };

    /// <summary>
    /// The enum's numeric value is the number of days, so renumbering a member changes the result.
    /// </summary>
    public static int ToDays(this AutoKickOutLimit autoKickOutLimit) => (int)OrDefault(autoKickOutLimit);

    static AutoKickOutLimit OrDefault(AutoKickOutLimit limit)
    {
        if (Enum.IsDefined(limit)) return limit;
        VududuzLogger.LogWarning($"Unknown guild auto kick out limit {limit}");
        return AutoKickOutLimit.TwoWeeks;
    }
}
