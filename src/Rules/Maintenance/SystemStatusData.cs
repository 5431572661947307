namespace Game.Maintenance;

/// What the server says of itself. Times are Unix milliseconds.
public sealed record SystemStatusData(long lastUpdate, MaintenanceData? maintenance, ForceResetData? forceReset);

public sealed record MaintenanceData(long startTime, long endTime, FilterData? filter);

public sealed record ForceResetData(long time, FilterData? filter);

/// Whom it concerns. The bounds belong to it; an empty version or a level of 0 is no bound.
public sealed record FilterData(string? minAppVersion, string? maxAppVersion, int minPlayerLevel, int maxPlayerLevel)
{
    public bool Matches(Version appVersion, int playerLevel) =>
        !(Version.TryParse(minAppVersion, out var lowest) && appVersion < lowest) && !(Version.TryParse(maxAppVersion, out var highest) && appVersion > highest)
        && playerLevel >= minPlayerLevel && (maxPlayerLevel <= 0 || playerLevel <= maxPlayerLevel);
}
