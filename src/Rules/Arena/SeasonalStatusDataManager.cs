/*
 * Loads the seasonal bonus periods from the server once the local player is ready, and again on
 * request when they are an hour old. Waiters are released after the first attempt, whatever its
 * outcome.
 */
using Game.Cloud;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Arena;

public sealed class SeasonalStatusDataManager(IBackendServices backend, ILocalPlayerProvider players, ITimeProvider clock)
    : ISeasonalStatusDataManager, IInitializable
{
    const long HOUR = 3_600_000, DAY = 24 * HOUR;

    /// <summary>
    /// Runs waiters' continuations asynchronously, so they don't execute inside TrySetResult.
    /// </summary>
    readonly TaskCompletionSource loaded = new(TaskCreationOptions.RunContinuationsAsynchronously);
    long lastFetchTimestamp;

    /// <summary>
    /// Raised after reloads, not after the first load, for which WaitUntilLoaded serves.
    /// </summary>
    public event Action? OnConfigsReloaded;

    /// <summary>
    /// Null before the first answer and empty after a failed one.
    /// </summary>
    public IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; private set; }
    public bool IsLoaded => loaded.Task.IsCompleted;

    /// True if the seasonal arena bonuses were loaded from the server less than an hour ago. False if the clock was set back.
    bool IsFresh => Now - lastFetchTimestamp is >= 0 and < HOUR;
    long Now => clock.Now.toRoundedTimestamp();

    public void Initialize() => players.RunWhenLocalPlayerReady(_ => LoadFirst().Forget());

    public Task WaitUntilLoaded(CancellationToken cancellationToken) => loaded.Task.WaitAsync(cancellationToken);

    /// <summary>
    /// Does nothing until the first load has finished.
    /// </summary>
    public void RefreshIfStale()
    {
        if (IsLoaded && !IsFresh) Reload().Forget();
    }

    /// <summary>
    /// A period ending in 30 hours prevents a refresh; one ending in 20 hours doesn't.
    /// </summary>
    public void RefreshIfNoUpcomingConfig()
    {
        if (Configs?.Any(period => period.endTime > Now + DAY) != true) RefreshIfStale();
    }

    async Task LoadFirst()
    {
        try { await Fetch(); }
        finally { loaded.TrySetResult(); }
    }

    async Task Reload()
    {
        await Fetch();
        OnConfigsReloaded?.Invoke();
    }

    async Task Fetch()
    {
        var answer = await backend.ExecuteRemoteFunctionWithData<SeasonalArenaStatusConfigDTO[]>(
            "seasons-getStatusesConfigs", backend.GetFunctionParamsDict(), useAdvancedJsonParser: true);
        if (!answer.IsOk) VududuzLogger.LogError($"Failed to get seasonal status configs: {answer.Error}");
        Configs = answer.IsOk ? answer.Value : [];
        // Also set after an error answer, so the next refresh waits an hour.
        lastFetchTimestamp = Now;
    }
}
