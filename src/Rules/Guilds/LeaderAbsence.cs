using Game.Identity;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Guilds;

public static class LeaderAbsence
{
    const int INACTIVE_LEADER_WARNING_COOLDOWN_HOURS = 24;

    /// A member hears of it once a day, from the seventh day on, which is counted from the day on which he came.
    public static bool IsToBeTold(ArenaPlayer? player, long lastWarning, DateTime now) =>
        player is { HasGuild: true, IsGuildLeader: false, guildItemData.lastLeaderActivityTimestamp: > 0 and var seen }
            && now - Math.Max(seen, player.Guild!.since).localTimeFromTimestamp() >= TimeSpan.FromDays(GameConsts.Guilds.INACTIVE_LEADER_DAYS_THRESHOLD)
            && (lastWarning <= 0 || (now - lastWarning.localTimeFromTimestamp()).Duration() >= TimeSpan.FromHours(INACTIVE_LEADER_WARNING_COOLDOWN_HOURS));
}
