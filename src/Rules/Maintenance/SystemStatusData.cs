namespace Game.Maintenance;

/// The status of the server: a maintenance period and a forced restart of the game, each null if there is none. Times are in Unix milliseconds.
public sealed record SystemStatusData(long lastUpdate, MaintenanceData? maintenance, ForceResetData? forceReset);

public sealed record MaintenanceData(long startTime, long endTime, FilterData? filter);

public sealed record ForceResetData(long time, FilterData? filter);

/// Limits a maintenance period or a forced restart of the game to certain versions and player levels. The limits are inclusive; an empty version or a level
/// of 0 means no limit.
public sealed record FilterData(string? minAppVersion, string? maxAppVersion, int minPlayerLevel, int maxPlayerLevel)
{
    public bool Matches(Version appVersion, int playerLevel) =>
        !(Version.TryParse(minAppVersion, out var lowest) && appVersion < lowest) && !(Version.TryParse(maxAppVersion, out var highest) && appVersion > highest)
        && playerLevel >= minPlayerLevel && (maxPlayerLevel <= 0 || playerLevel <= maxPlayerLevel);
}
