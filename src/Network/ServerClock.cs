using Infrastructure.Clocks;
using Infrastructure.Storage;

namespace Network;

/// The time of a shared world, for all of the game.
/// It goes on from what the server has last said, whatever is done to the machine's clock, and while the server is away.
/// That clock is asked only when the machine has been restarted since: how long that took, nobody else knows.
public sealed class ServerClock : ITimeProvider
{
    static readonly TimeSpan longestWay = TimeSpan.FromSeconds(1);

    readonly ITimeProvider machine;
    readonly Func<TimeSpan> uptime;
    readonly string? boot;
    readonly JsonFileCache files;
    readonly string path;
    long start;                                                   // the world's time when the machine was switched on; 0 as long as no server has told it
    long guessedSince = DateTime.UnixEpoch.Ticks;                 // 0 as long as the world's time is sure

    /// <param name="boot">Another one each time that the machine is switched on; null where it doesn't tell.</param>
    /// <param name="uptime">Since then. Nobody can set it.</param>
    public ServerClock(IDisk disk, string folder, ITimeProvider machine, string? boot, Func<TimeSpan> uptime)
    {
        (this.machine, this.boot, this.uptime, files, path) = (machine, boot, uptime, new(disk), Path.Combine(folder, "clock.json"));
        if (files.Read<ClockReading>(path) is not { } last) return;
        if (last.Boot != null && last.Boot == boot) (start, guessedSince) = ((last.World - last.Uptime).Ticks, last.GuessedSince.Ticks);
        else Set(last.World + (Machine > last.Machine ? Machine - last.Machine : TimeSpan.Zero), last.GuessedSince == default ? last.World : last.GuessedSince);
    }

    public DateTime Now => World.ToLocalTime();
    public DateTime Today => Now.Date;
    public DateTime? GuessedSince => Volatile.Read(ref guessedSince) is not 0 and var since ? new DateTime(since, DateTimeKind.Utc).ToLocalTime() : null;

    DateTime World => Volatile.Read(ref start) is not 0 and var since ? new(since + uptime().Ticks, DateTimeKind.Utc) : Machine;
    DateTime Machine => machine.Now.ToUniversalTime();

    /// The server's word, also when it leads back. A small difference comes only from the way here: for that no clock steps back.
    public void Hear(long timestamp)
    {
        var (known, told) = (World, DateTime.UnixEpoch.AddMilliseconds(timestamp));
        Set((told - known).Duration() < longestWay ? known : told);
    }

    void Set(DateTime world, DateTime guessed = default)
    {
        var now = uptime();
        Volatile.Write(ref start, (world - now).Ticks);
        Volatile.Write(ref guessedSince, guessed.Ticks);
        files.Write(path, new ClockReading(world, Machine, boot, now, guessed));
    }

    /// What the clocks showed at one moment.
    sealed record ClockReading(DateTime World, DateTime Machine, string? Boot, TimeSpan Uptime, DateTime GuessedSince = default);
}
