namespace Game.Arena;

/// The periods in which certain heroes are stronger in both arenas, as sent by the server.
public interface ISeasonalStatusDataManager
{
    /// Raised when the periods were loaded again, not for the first time.
    event Action? OnConfigsReloaded;

    /// The periods. Null before the first answer.
    IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; }
    bool IsLoaded { get; }

    Task WaitUntilLoaded(CancellationToken cancellationToken = default);

    /// Loads the periods if the last answer is an hour old.
    void RefreshIfStale();

    /// Loads the periods if it is necessary and none of the known ones lasts another day.
    void RefreshIfNoUpcomingConfig();
}
