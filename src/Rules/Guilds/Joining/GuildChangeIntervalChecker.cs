using Game.Players;
using Game.StaticData;
using Infrastructure.Clocks;

namespace Game.Guilds.Joining;

/// The wait between two guilds. It begins with joining or founding one, and not with leaving it.
public interface IGuildChangeIntervalChecker
{
    /// 0 or less if the player may join, ask or found a guild.
    long SecondsUntilGuildJoinAllowed();

    void StartWait();
}

public sealed class GuildChangeIntervalChecker(ILocalPlayerProvider players, GameConfiguration configuration, ITimeProvider clock) : IGuildChangeIntervalChecker
{
    public long SecondsUntilGuildJoinAllowed()
    {
        if (players.LocalPlayer is not { data: { guildJoinLockStartRoundedTimestamp: > 0 } data }) return 0;
        data.guildJoinLockStartRoundedTimestamp = Math.Min(data.guildJoinLockStartRoundedTimestamp, clock.Now.toRoundedTimestamp());      // the clock once stood ahead
        var end = data.guildJoinLockStartRoundedTimestamp + configuration.guildJoinIntervalHours * TimeSpan.MillisecondsPerHour;
        return (long)Math.Ceiling((end - clock.Now.toTimestamp()) / 1000.0);
    }

    public void StartWait() => players.LocalPlayer!.data.guildJoinLockStartRoundedTimestamp = clock.Now.toRoundedTimestamp();
}
