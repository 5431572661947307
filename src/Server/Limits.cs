using Backend;

namespace Server;

/// The server's limits for clients, from appsettings.json. Normal players never reach them, except for MinutesLate, the time in which results are still
/// accepted after the end of a day or event.
public sealed record Limits
{
    public required int CallBytes { get; init; }
    public required int FileBytes { get; init; }

    /// The total bytes that a user can store, including older versions of saves.
    public required long StoredBytes { get; init; }

    /// The free disk space in bytes that is reserved for database records. No files are stored below it.
    public required long RoomForRecords { get; init; }

    // The following limits apply to a user with all his connections.
    public required int Listeners { get; init; }
    public required int CallsPerSecond { get; init; }
    public required int CallsAtOnce { get; init; }
    public required int FilesAtOnce { get; init; }

    /// The maximum number of unread bytes. A client with more is disconnected.
    public required int UnreadBytes { get; init; }

    public required int ConnectionsPerAddress { get; init; }
    public required int FilesPerAddressAndSecond { get; init; }
    public required int SignUpsPerAddressAndHour { get; init; }
    public required int GuessesPerAddressAndHour { get; init; }
    public required int ChatLinesPerAddressAndMinute { get; init; }

    /// The number of bytes by which the stored data of all users with the same network address can grow per day.
    public required long NewBytesPerAddressAndDay { get; init; }

    /// The time after the end of a day, week or event in which results are still accepted. It covers a long battle or a short loss of connection.
    public required int MinutesLate { get; init; }

    /// The limits that don't depend on the user's network address.
    public UserLimits OfUser => new()
    {
        Listeners = Listeners,
        ObjectBytes = FileBytes,
        StoredBytes = StoredBytes,
        ReportGracePeriod = TimeSpan.FromMinutes(MinutesLate),
    };
}
