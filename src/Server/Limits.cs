using Backend;

namespace Server;

/// What nobody who plays honestly ever meets, but for the last. The figures stand in appsettings.json.
public sealed record Limits
{
    public required int CallBytes { get; init; }
    public required int FileBytes { get; init; }
    public required long FolderBytes { get; init; }
    public required int Listeners { get; init; }
    public required int CallsPerSecond { get; init; }
    public required int CallsAtOnce { get; init; }
    public required int ConnectionsPerAddress { get; init; }
    public required int FilesPerAddressAndSecond { get; init; }
    public required int SignUpsPerAddressAndHour { get; init; }

    /// Who lets so much lie is cut off.
    public required int UnreadBytes { get; init; }

    /// As long as a battle may last, and a broken line. Whoever played alone for longer must tell it before the day, the week or the event ends.
    public required int MinutesLate { get; init; }

    public SessionLimits OfASession => new() { Listeners = Listeners, ObjectBytes = FileBytes, FolderBytes = FolderBytes, Patience = TimeSpan.FromMinutes(MinutesLate) };
}
