namespace Game.Arena;

/// The periods in which some heroes are stronger in both arenas, as the server tells them.
public interface ISeasonalStatusDataManager
{
    /// Comes when the periods were loaded again, but not for the first time.
    event Action? OnConfigsReloaded;

    /// Null before the first answer.
    IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; }
    bool IsLoaded { get; }

    Task WaitUntilLoaded(CancellationToken cancellationToken = default);

    /// Asks the server if the last answer is an hour old.
    void RefreshIfStale();

    /// The same, and only when no known period lasts another day.
    void RefreshIfNoUpcomingConfig();
}
