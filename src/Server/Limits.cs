using Backend;

namespace Server;

/// What nobody who plays honestly ever meets. The figures stand in appsettings.json.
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

    public SessionLimits OfASession => new() { Listeners = Listeners, ObjectBytes = FileBytes, FolderBytes = FolderBytes };
}
