/*
 * Tells the game when server maintenance or a forced restart concerns this player. Initialize
 * subscribes to the backend's state; once that is Ready, OnStateChanged listens for status
 * updates, and each one leads through Fetch and Read to the NotifyIfActive methods, which check
 * time and filter and fire a signal. The first signal sets isOver, as does Dispose; after that no
 * new read starts and no signal is fired.
 */
using System.Text.Json;
using Game.Cloud;
using Game.Players;
using Game.Players.Messages;
using Game.Shell;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Json;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Maintenance;

/// Listens for maintenance of the server and for forced restarts, as long as the player is in the game.
public sealed class MaintenanceManager(IFirebaseManager backend, ILocalPlayerProvider players,
    ITimeProvider clock, GameFlow flow, IProjectContextSignalBus signals)
    : IInitializable, IDisposable
{
    const string StatusPath = "system/status", SYSTEM_STATUS_LAST_UPDATE_PATH = $"{StatusPath}/lastUpdate";
    const int SecondsInHour = 3600;
    /// <summary>
    /// Smaller times are taken as seconds: 1,700,000,000 becomes 1,700,000,000,000, while the
    /// latter stays unchanged.
    /// </summary>
    const long MinTimestamp = 100_000_000_000;

    IDisposable? listener;
    bool isPendingSystemStatusFetch, isFetchingSystemStatus, isOver;

    public void Initialize()
    {
        backend.OnFirebaseStateUpdated += OnStateChanged;
        // The backend may already be Ready, in which case there might be no further event to react
        // to.
        OnStateChanged(backend.Status, backend.UserId);
    }

    public void Dispose()
    {
        backend.OnFirebaseStateUpdated -= OnStateChanged;
        listener?.Dispose();
        isOver = true;
    }

    /// When the server is available, fetches its maintenance status immediately and after each change.
    void OnStateChanged(FirebaseStates state, string? userId)
    {
        if (state != FirebaseStates.Ready || backend.InternalDatabaseRef is not { } database) return;
        // If Ready is reported again, the old listener would otherwise stay active beside the new
        // one.
        listener?.Dispose();
        listener = database.Listen(SYSTEM_STATUS_LAST_UPDATE_PATH, _ => Fetch(database).Forget(),
            error => VududuzLogger.LogError($"Maintenance: Failed listening to {SYSTEM_STATUS_LAST_UPDATE_PATH}, error={error.Message}"));
    }

    async Task Fetch(IRealtimeDatabase database)
    {
        // Set before the check below, so that a change during a running read isn't lost: the loop
        // then reads once more, however many changes came in.
        isPendingSystemStatusFetch = true;
        if (isFetchingSystemStatus) return;
        isFetchingSystemStatus = true;
        try
        {
            while (isPendingSystemStatusFetch && !isOver)
            {
                isPendingSystemStatusFetch = false;
                // Dispose may run during the read, so isOver is checked again. Maintenance goes
                // first; if it is signalled, the restart isn't considered. After a failed read,
                // isOver stays false and the next change tries again.
                if (await Read(database) is { } status && !isOver) isOver = NotifyIfActive(status.maintenance) || NotifyIfActive(status.forceReset);
            }
        }
        finally { isFetchingSystemStatus = false; }
    }

    static async Task<SystemStatusData?> Read(IRealtimeDatabase database)
    {
        try
        {
            if ((await database.Read(StatusPath)).Json is { Length: > 0 } json) return PlainJsonSerializer.Read<SystemStatusData>(json);
            VududuzLogger.LogWarning("Maintenance: /system/status does not exist");
        }
        catch (Exception e) when (e is CloudException or JsonException)
        {
            VududuzLogger.LogError($"Maintenance: Exception while reading /system/status: {e.Message}");
        }
        return null;
    }

    bool NotifyIfActive(MaintenanceData? maintenance)
    {
        if (maintenance is not { startTime: > 0 } || !AppliesToPlayer(maintenance.filter)) return false;
        var (now, start, end) = (clock.Now.toRoundedTimestamp(), ToTimestamp(maintenance.startTime), ToTimestamp(maintenance.endTime));
        // An end of 0 means that it is unknown, so the period then counts as active from its start
        // on.
        if (start > now || (end > 0 && end < now)) return false;
        var seconds = (end - now) / 1000;
        // With 5400 seconds left, hours is 2, with 1801 it is 1, and with 1800 or less it is 0. It
        // is null if the end is unknown or exactly now.
        signals.TryFire(new MaintenanceSignal(end <= now ? null : seconds > SecondsInHour / 2 ? (int)Math.Ceiling(seconds / (double)SecondsInHour) : 0));
        return true;
    }

    bool NotifyIfActive(ForceResetData? reset)
    {
        // Only a game initialized before the reset time has to restart, so the same entry no
        // longer applies to one initialized later.
        if (reset is null || flow.gameInitializationTime.toRoundedTimestamp() >= ToTimestamp(reset.time) || !AppliesToPlayer(reset.filter)) return false;
        signals.TryFireEmpty<ClientRestartRequiredSignal>();
        return true;
    }

    /// Converts a time to milliseconds, since it may have been entered in seconds.
    static long ToTimestamp(long time) => time < MinTimestamp ? time * 1000 : time;

    /// <summary>
    /// Without a local player the filter can't be evaluated, so the notice then applies.
    /// </summary>
    bool AppliesToPlayer(FilterData? filter) => filter is null || players.LocalPlayer is not { } player
        || filter.Matches(GameConsts.System.APP_VERSION, player.Level);
}

/// Fired when the server is under maintenance. hours is the approximate duration, or null if unknown.
public readonly record struct MaintenanceSignal(int? hours);
