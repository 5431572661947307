namespace Game.Arena;

/// The periods in which some heroes are stronger in both arenas, as the server tells them.
public interface ISeasonalStatusDataManager
{
    /// Not after the first time.
    event Action? OnConfigsReloaded;

    /// Null before the first answer.
    IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; }
    bool IsLoaded { get; }

    Task WaitUntilLoaded(CancellationToken cancellationToken = default);

    /// An hour after the last look.
    void RefreshIfStale();

    /// The same, and only when no known period lasts another day.
    void RefreshIfNoUpcomingConfig();
}
