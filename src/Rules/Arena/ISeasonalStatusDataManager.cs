namespace Game.Arena;

/// The periods in which certain heroes are stronger in both arenas, as sent by the server.
public interface ISeasonalStatusDataManager
{
    /// Raised when the periods in which the arena has seasonal bonuses were loaded again, not for the first time.
    event Action? OnConfigsReloaded;

    /// The periods in which certain heroes get a bonus in the arena. Null before the server's first answer.
    IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; }
    bool IsLoaded { get; }

    Task WaitUntilLoaded(CancellationToken cancellationToken = default);

    /// Loads the periods with seasonal arena bonuses again if the server's last answer is an hour old.
    void RefreshIfStale();

    /// Loads the periods with seasonal arena bonuses if none of the known ones lasts another day, but at most once an hour.
    void RefreshIfNoUpcomingConfig();
}
