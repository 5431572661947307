namespace Backend.Guilds;

/// The permissions of guild ranks, and the rule that removes inactive members.
static class GuildRankPermissions
{
    const long Day = 24 * 60 * 60 * 1000;
    const int DaysOfWarning = 2;

    public static bool MayLead(int? rank) => rank is Guild.Leader or Guild.Officer;

    public static bool MayRemove(int? actor, int target) => target == Guild.Member && MayLead(actor);

    /// True if the guild removes the member because he has been absent for too long. `missedSince` is the time when his absence began. Never true for the
    /// leader.
    public static bool IsToBeRemoved(Guild guild, string userId, long missedSince, long now)
        => IsAway(guild, userId, missedSince, now, guild.totalDaysToAutoKick);

    public static bool IsAboutToBeRemoved(Guild guild, string userId, long missedSince, long now) =>
        IsAway(guild, userId, missedSince, now, guild.totalDaysToAutoKick - DaysOfWarning);

    static bool IsAway(Guild guild, string userId, long missedSince, long now, int days) =>
        guild.totalDaysToAutoKick > 0 && guild.RankOf(userId) != Guild.Leader && now - missedSince > days * Day;
}
