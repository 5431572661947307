using Game.Players;
using Game.StaticData;
using Infrastructure.Clocks;

namespace Game.Guilds.Joining;

/// Enforces a waiting time between joining two guilds. It begins when the player joins or founds a guild, not when he leaves it.
public interface IGuildChangeIntervalChecker
{
    /// The seconds until the player may join or found a guild or send a request. 0 or less if he may now.
    long SecondsUntilGuildJoinAllowed();

    void StartWait();
}

public sealed class GuildChangeIntervalChecker(ILocalPlayerProvider players, GameConfiguration configuration, ITimeProvider clock) : IGuildChangeIntervalChecker
{
    public long SecondsUntilGuildJoinAllowed()
    {
        if (players.LocalPlayer is not { data: { guildJoinLockStartRoundedTimestamp: > 0 } data }) return 0;
        // corrects a time that was saved while the system clock was ahead
        data.guildJoinLockStartRoundedTimestamp = Math.Min(data.guildJoinLockStartRoundedTimestamp, clock.Now.toRoundedTimestamp());
        var end = data.guildJoinLockStartRoundedTimestamp + configuration.guildJoinIntervalHours * TimeSpan.MillisecondsPerHour;
        return (long)Math.Ceiling((end - clock.Now.toTimestamp()) / 1000.0);
    }

    public void StartWait() => players.LocalPlayer!.data.guildJoinLockStartRoundedTimestamp = clock.Now.toRoundedTimestamp();
}
