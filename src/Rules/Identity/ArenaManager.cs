/*
 * Brings the local player online and keeps his server data current. Init starts Begin, which waits
 * for the player and then for a connection and a ready backend, fetches his record through
 * RefreshCurrentPlayer and releases the callbacks queued in runWhenReady. Later events lead back
 * into the same paths: a ready backend refreshes the record, a connection change logs in again,
 * and a new push token saves the player. Event handlers are registered through subscriptionSet, so
 * Dispose detaches them together.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Guilds;
using Game.Inbox;
using Game.Players;
using Game.Players.Messages;
using Game.Saves;
using Game.Shell.Navigation;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Identity;

/// Manages the player's online identity: logs in, keeps the data of the local player and of others up to date, and passes messages from the server to the
/// inbox.
public sealed partial class ArenaManager(
    IFirebaseManager backend, IGuildBackendServices guilds, IInternetConnectionManager connection,
    IGlobalCharacterStatusesBackendService statuses, LoginWaitDiagnostics diagnostics,
    ILocalPlayerProvider players, Lazy<PlayerMessagesManager> inbox, ISaveGameService saves, IAnalyticsManager analytics,
    ITimeProvider clock, IFrameScheduler frameScheduler,
    Application application, ISceneNavigationService? scenes = null) : ILocalArenaPlayerProvider, IDisposable
{
    const double REFRESH_THRESHOLD_SECONDS = 60;

    readonly SubscriptionSet subscriptionSet = new();
    /// <summary>
    /// Callbacks that came before the player was ready. Begin invokes them once and then clears the
    /// field.
    /// </summary>
    Action<ArenaPlayer>? runWhenReady;
    /// <summary>
    /// The task of the only run of Begin. Later calls of Init get the same task, since a second run
    /// would subscribe the handlers twice.
    /// </summary>
    Task? init;
    /// <summary>
    /// Set only when the server has returned a record, so a fetch without a result doesn't delay
    /// the next attempt.
    /// </summary>
    DateTime lastRefreshTime;

    public event Action? onLocalPlayerUpdated;

    /// <summary>
    /// Created on the first read after the local player has loaded. A null result isn't kept, so
    /// earlier reads simply try again later.
    /// </summary>
    public ArenaExtendedPlayer? localArenaPlayer => field ??= players.LocalPlayer is { } player ? WithGuildListener(new(player, backend.UserId)) : null;
    public ArenaPlayer? LocalArenaPlayer => localArenaPlayer;
    public Task<ArenaPlayer> LocalArenaPlayerAsync => WaitForUser();
    /// <summary>
    /// Needs only a valid user id, unlike IsReady of the player, which also waits for his data or
    /// for the end of Begin's refresh.
    /// </summary>
    public bool isReady => localArenaPlayer is { isValidPlayer: true };

    /// <summary>
    /// isReady has to come first, since it guarantees that localArenaPlayer isn't null in the last
    /// condition.
    /// </summary>
    public bool allowOnlineInteractions => isReady && connection.IsConnectedToInternet && backend.IsDBReady && !localArenaPlayer!.isBlocked;

    /// <summary>
    /// A block takes precedence over a missing connection. The general text also covers a connected
    /// player whose database isn't ready.
    /// </summary>
    public string noOnlineInteractionsReason =>
        localArenaPlayer is { isBlocked: true } ? GameConsts.ArenaValues.ARENA_NA_BLOCKED_TEXT
        : connection.IsConnectedToInternet ? GameConsts.ArenaValues.ARENA_NA_GENERAL_TEXT
        : GameConsts.ArenaValues.ARENA_PLAYER_OFFLINE_TEXT;

    /// Loads the player's online profile, which the arena, guilds and chats need, and begins to receive messages from the server. Waits for the player, a
    /// connection and a signed-in user without a timeout.
    public Task Init() => init ??= Begin();

    public void RunWhenLocalPlayerReady(Action<ArenaPlayer> onReady)
    {
        // IsReady is never reset, so a callback runs either here at once or later in Begin, but
        // not both.
        if (localArenaPlayer is { IsReady: true } local) onReady(local);
        else runWhenReady += onReady;
    }

    public async Task RefreshCurrentPlayer()
    {
        // Duration ignores the sign, so a clock set back by two hours leads to a new fetch, while
        // one set back by 30 seconds doesn't. A different account is fetched regardless of the
        // time.
        if (localArenaPlayer?.userId == backend.UserId && (clock.Now - lastRefreshTime).Duration().TotalSeconds <= REFRESH_THRESHOLD_SECONDS) return;
        var player = players.LocalPlayer ?? await players.LocalPlayerAsync;
        var created = await backend.GetCurrentPlayer();
        var local = localArenaPlayer!;
        local.userId = backend.UserId ?? local.userId;            // the game may have started before the sign-in
        // The saved name and guild must be applied before the server's record, which then
        // overrides them and raises onPlayerGuildChanged only if the guild differs from the saved
        // one.
        local.UpdateWithPlayer(player);
        if (created != null)
        {
            lastRefreshTime = clock.Now;
            local.UpdateFromArenaPlayer(created);
        }
        backend.StartListeningToUpdates();
        // Not awaited, because the login waits for the end of a running battle and would hold up
        // the callers for as long.
        LoginToFirebase().Forget();
        onLocalPlayerUpdated?.Invoke();
    }

    public int GetLocalPlayerVictories() => isReady ? localArenaPlayer!.victories : 0;

    public void UpdateOnlineParty() => localArenaPlayer?.UpdateParty();

    public void Dispose() => subscriptionSet.Dispose();

    async Task Begin()
    {
        if (players.LocalPlayer is null) diagnostics.OnLoginSkipped(LoginWaitDiagnostics.SKIP_NO_LOCAL_PLAYER);
        _ = players.LocalPlayer ?? await players.LocalPlayerAsync;
        ListenToPlayers();
        // Subscribed before the wait for the connection, so that messages arriving meanwhile
        // aren't missed.
        subscriptionSet.To(() => backend.OnArenaMessageReceived += MessageReceived, () => backend.OnArenaMessageReceived -= MessageReceived);

        await connection.RefreshConnectionStatusIfNeeded();
        await frameScheduler.TryWaitUntil(() => connection.IsConnectedToInternet && backend.Status == FirebaseStates.Ready, double.PositiveInfinity);
        // Subscribed only after the wait, so that the first Ready state doesn't start a second
        // refresh beside the one below.
        subscriptionSet.To(() => backend.OnFirebaseStateUpdated += OnStateChanged, () => backend.OnFirebaseStateUpdated -= OnStateChanged);
        subscriptionSet.To(() => connection.OnInternetConnectionChanged += OnConnectionChanged,
            () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        await RefreshCurrentPlayer();

        // Needed if the server returned no record, since then nothing else has marked the player
        // as ready.
        localArenaPlayer!.SetReady();
        runWhenReady?.Invoke(localArenaPlayer);
        runWhenReady = null;
        if (localArenaPlayer.HasGuild) localArenaPlayer.UpdateGuildData(guilds).Forget();      // the save only contains its data from the last session
        subscriptionSet.To(() => backend.OnTokenUpdated += OnTokenUpdated, () => backend.OnTokenUpdated -= OnTokenUpdated);
    }

    async Task<ArenaPlayer> WaitForUser()
    {
        // Only waits and doesn't start Init. Without a valid user id, the task never completes.
        await frameScheduler.TryWaitUntil(() => isReady, double.PositiveInfinity);
        return localArenaPlayer!;
    }

    void OnStateChanged(FirebaseStates newState, string? userId)
    {
        // The id needn't be passed on, since RefreshCurrentPlayer reads the current one from the
        // backend.
        if (newState == FirebaseStates.Ready) RefreshCurrentPlayer().Forget();
    }

    void OnConnectionChanged() => LoginToFirebase().Forget();

    void OnTokenUpdated(string token)
    {
        BugsnagWrapper.Breadcrumb("A new push token has arrived");
        backend.SaveCurrentPlayer(localArenaPlayer).Forget();
    }

    void MessageReceived(ArenaMessage message)
    {
        // The constructor with a key sets both flags to true, so they are cleared here for
        // everything except system messages, which keep the values they came with.
        if (message.type != ArenaMessage.Types.SystemMessage) message.isDeletionAllowed = message.isClientMessage = false;
        // The inbox is resolved only when the local player is loaded, so an early message waits
        // for him.
        players.RunWhenLocalPlayerReady(_ => inbox.Value.AddMessageToCache(message, increaseActionCounter: true));
    }
}
