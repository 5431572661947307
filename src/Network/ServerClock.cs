using Infrastructure.Clocks;
using Infrastructure.Storage;

namespace Network;

/// The clock of a shared world, used by the whole game. It continues from the last time the server sent, independent of the computer's clock and without a
/// connection. Only after a restart of the computer is its clock needed, since the time in between is unknown.
public sealed class ServerClock : ITimeProvider
{
    static readonly TimeSpan longestWay = TimeSpan.FromSeconds(1);

    readonly ITimeProvider deviceClock;
    readonly Func<TimeSpan> uptime;
    readonly string? bootId;
    readonly JsonFileCache files;
    readonly string path;
    long start;                                                   // the world's time when the computer was started; 0 if no server has sent it yet
    long guessedSince = DateTime.UnixEpoch.Ticks;                 // 0 while the world's time is certain

    /// <param name="bootId">An id that changes when the computer is restarted. Null if the system has none.</param>
    /// <param name="uptime">Time since the computer was started, which the player can't change.</param>
    public ServerClock(IDisk disk, string folder, ITimeProvider deviceClock, string? bootId, Func<TimeSpan> uptime)
    {
        (this.deviceClock, this.bootId, this.uptime, files, path) = (deviceClock, bootId, uptime, new(disk), Path.Combine(folder, "clock.json"));
        if (files.Read<ClockReading>(path) is not { } last) return;
        if (last.Boot != null && last.Boot == bootId) (start, guessedSince) = ((last.World - last.Uptime).Ticks, last.GuessedSince.Ticks);
        else Set(last.World + (DeviceTime > last.Machine ? DeviceTime - last.Machine : TimeSpan.Zero), last.GuessedSince == default
            ? last.World : last.GuessedSince);
    }

    public DateTime Now => ServerTime.ToLocalTime();
    public DateTime Today => Now.Date;
    public DateTime? GuessedSince => Volatile.Read(ref guessedSince) is not 0 and var since ? new DateTime(since, DateTimeKind.Utc).ToLocalTime() : null;

    DateTime ServerTime => Volatile.Read(ref start) is not 0 and var since ? new(since + uptime().Ticks, DateTimeKind.Utc) : DeviceTime;
    DateTime DeviceTime => deviceClock.Now.ToUniversalTime();

    /// Sets the time that the server sent, even if it is earlier. Small backward differences are ignored, since they only come from network delay.
    public void Synchronize(long timestamp)
    {
        var (known, received) = (ServerTime, DateTime.UnixEpoch.AddMilliseconds(timestamp));
        Set((received - known).Duration() < longestWay ? known : received);
    }

    void Set(DateTime world, DateTime guessed = default)
    {
        var now = uptime();
        Volatile.Write(ref start, (world - now).Ticks);
        Volatile.Write(ref guessedSince, guessed.Ticks);
        files.Write(path, new ClockReading(world, DeviceTime, bootId, now, guessed));
    }

    /// The online world's time, with the computer's clock and uptime at the same moment. Boot identifies the start of the computer from which Uptime counts.
    /// If GuessedSince is set, the online world's time has been uncertain since then.
    sealed record ClockReading(DateTime World, DateTime Machine, string? Boot, TimeSpan Uptime, DateTime GuessedSince = default);
}
