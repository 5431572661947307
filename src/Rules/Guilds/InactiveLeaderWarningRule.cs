using Game.Identity;
using Game.Wording;
using Infrastructure.Clocks;

namespace Game.Guilds;

public static class InactiveLeaderWarningRule
{
    const int INACTIVE_LEADER_WARNING_COOLDOWN_HOURS = 24;

    /// True if the player must be warned, at most once a day, that the leader of his guild has been inactive for seven days.
    public static bool ShouldWarn(ArenaPlayer? player, long lastWarning, DateTime now) =>
        player is { HasGuild: true, IsGuildLeader: false, guildItemData.lastLeaderActivityTimestamp: > 0 and var seen }
            && now - seen.localTimeFromTimestamp() >= TimeSpan.FromDays(GameConsts.Guilds.INACTIVE_LEADER_DAYS_THRESHOLD)
            && (lastWarning <= 0 || (now - lastWarning.localTimeFromTimestamp()).Duration() >= TimeSpan.FromHours(INACTIVE_LEADER_WARNING_COOLDOWN_HOURS));
}
