namespace Backend;

/// How much one connection may take of the world.
public sealed record SessionLimits
{
    public int Listeners { get; init; } = 5000;
    public int ObjectBytes { get; init; } = 64 << 20;

    /// With all versions that are kept.
    public long FolderBytes { get; init; } = long.MaxValue;
}
