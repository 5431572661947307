namespace Server;

/// What nobody who plays honestly ever meets, but for the last. The figures stand in appsettings.json.
public sealed record Limits
{
    public required int CallBytes { get; init; }
    public required int FileBytes { get; init; }

    /// All that a user stores: saves with their older versions, and records.
    public required long StoredBytes { get; init; }

    /// Of the disk. Only records may still fill it.
    public required long RoomForRecords { get; init; }

    // Of a user, over all connections.
    public required int Listeners { get; init; }
    public required int CallsPerSecond { get; init; }
    public required int CallsAtOnce { get; init; }
    public required int FilesAtOnce { get; init; }

    /// Who lets so much lie is cut off.
    public required int UnreadBytes { get; init; }

    public required int ConnectionsPerAddress { get; init; }
    public required int FilesPerAddressAndSecond { get; init; }
    public required int SignUpsPerAddressAndHour { get; init; }
    public required int GuessesPerAddressAndHour { get; init; }
    public required int ChatLinesPerAddressAndMinute { get; init; }

    /// By which all that its users store may grow.
    public required long NewBytesPerAddressAndDay { get; init; }

    /// As long as a battle may last, and a broken line. Whoever played alone for longer must tell it before the day, the week or the event ends.
    public required int MinutesLate { get; init; }
}
