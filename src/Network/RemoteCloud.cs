using System.Diagnostics;
using Infrastructure.Cloud;
using Infrastructure.Storage;

namespace Network;

/// The online world on a server that several players share. While the server can't be reached, the game plays offline.
public sealed partial class RemoteCloud : IAllInOneCloud, IDisposable
{
    const int LargestSave = 64 << 20;

    readonly SynchronizationContext context;
    readonly SignInStore token;
    readonly ServerConnection serverConnection;
    readonly HttpClient files;
    readonly Func<string?> lastSaveOwner;
    bool isClosed;
    int waiting;

    /// <param name="folder">For data of this server.</param>
    /// <param name="clock">Is set to the server's time.</param>
    public RemoteCloud(ServerAddress server, IDisk disk, string folder, SynchronizationContext context, Func<string?> lastSaveOwner, ServerClock? clock = null)
    {
        (this.context, this.lastSaveOwner) = (context, lastSaveOwner);
        token = new(disk, folder);
        ReturnToRememberedUser();
        var handler = new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(10) };
        handler.SslOptions.RemoteCertificateValidationCallback = server.CertificateValidation;
        files = new(handler) { BaseAddress = server.Uri, Timeout = TimeSpan.FromSeconds(60), MaxResponseContentBufferSize = LargestSave };
        serverConnection = new(server, Post);
        serverConnection.Opened += OnOpened;
        serverConnection.Closed += () => ReachabilityChanged?.Invoke();
        serverConnection.ValueReceived += (listener, json) => OnValueReceived(listener, json);
        serverConnection.Changed += (listener, change) =>
            OnValueReceived(listener, subscriptions.TryGetValue(listener, out var known) ? JsonListDiff.Apply(known.Last?.Json, change) : null);
        serverConnection.Denied += OnDenied;
        if (clock != null) serverConnection.TimeReceived += clock.Synchronize;
        serverConnection.Start();
    }

    public event Action? ReachabilityChanged;

    /// The network state. Reported as reachable until the first attempt to connect has failed.
    public NetworkReachability Reachability
        => serverConnection.IsOpen || !serverConnection.FirstTry.IsCompleted ? NetworkReachability.ReachableViaLocalAreaNetwork
            : NetworkReachability.NotReachable;

    /// True if no request is pending and all database listeners have received their first value.
    public bool IsIdle => serverConnection.FirstTry.IsCompleted && waiting == 0
        && (!serverConnection.IsOpen || subscriptions.Values.All(subscription => subscription.Last != null));

    /// Waits for the first attempt to connect to the server. The result is Available even without a connection: a user who was signed in stays so.
    public async Task<DependencyStatus> CheckDependencies()
    {
        await serverConnection.FirstTry;
        if (CurrentUser == null && token.Current is { } kept && !serverConnection.IsOpen) SetUser(kept);
        if (CurrentUser == null && serverConnection.IsOpen) await ReleaseLostSave();
        return DependencyStatus.Available;
    }

    public Task FixDependencies() => Task.CompletedTask;

    /// True if this server can be reached; the address is ignored. Connects immediately instead of waiting for the next attempt.
    public Task<bool> CanReach(string address) => RunNextFrame(async () =>
    {
        await serverConnection.FirstTry;
        if (!serverConnection.IsOpen) await serverConnection.TryNow();
        if (!serverConnection.IsOpen) return false;
        using var answer = await files.GetAsync(ServerRoutes.Health);
        return answer.IsSuccessStatusCode;
    });

    public Task<string> Call(string deployedName, string parameters) => Ask<string>(nameof(IServerRequests.Call), deployedName, parameters);

    public async Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration)
        => await Ask<Dictionary<string, string>>(nameof(IServerRequests.FetchRemoteValues));

    /// The token for push notifications: empty, since a desktop has none.
    public Task<string> GetToken() => RunNextFrame(() => Task.FromResult(""));

    /// Waits until the running uploads to the server have ended, or until the time limit. Calls whileWaiting after each wait, so that the game can process the
    /// results.
    public void Finish(TimeSpan limit, Action whileWaiting)
    {
        for (var waited = Stopwatch.StartNew(); runningTasks.Count > 0 && waited.Elapsed < limit; whileWaiting())
        {
            try { Task.WaitAll([.. runningTasks], limit); }
            catch (AggregateException) { }                        // the failure was already reported to whoever sent the request
        }
    }

    public void Dispose()
    {
        isClosed = true;
        serverConnection.Dispose();
        files.Dispose();
    }

    /// Runs when the connection to the game server is open. Signs in first, since all later requests depend on it.
    async void OnOpened()
    {
        var (kept, isPlaying, early) = (token.Current, CurrentUser != null, earlyDenials = []);
        verifiedName = null;                                        // the server forgets a proven name with the connection
        try
        {
            var resuming = kept == null ? null : serverConnection.Ask<SignInResponse?>(nameof(IServerRequests.Resume), kept.UserId, kept.Token);
            foreach (var (listener, subscription) in subscriptions) serverConnection.Post(nameof(IServerRequests.Listen), listener, subscription.Query);
            var known = resuming == null ? null : await resuming;
            if (known != null && token.Current != null)            // otherwise the player has signed out meanwhile
            {
                if (known.Name == null) NoteLostName();
                StoreSignIn(known);
            }
            else if (resuming != null) SetUser(null);              // the token is kept, since the right world may be open again later
        }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && kept != null) { NoteDeletion(kept.UserId); }
        catch (CloudException) { }                                // the connection has broken again
        finally                                                   // the game's start waits for this, even after an error
        {
            serverConnection.EndTry();
            EndPastTokens();
            ReachabilityChanged?.Invoke();
        }
        if (CurrentUser == null) await ReleaseLostSave(isPlaying);
        if (early == earlyDenials) earlyDenials = null;
        foreach (var (listener, error) in early)
        {
            if (CurrentUser == null || CurrentUser.UserId == kept?.UserId) OnDenied(listener, error);
            else if (subscriptions.TryGetValue(listener, out var subscription))
                serverConnection.Post(nameof(IServerRequests.Listen), listener, subscription.Query);
        }
    }

    Task<T> Ask<T>(string question, params object?[] arguments) => RunNextFrame(async () =>
    {
        await serverConnection.FirstTry;
        return await serverConnection.Ask<T>(question, arguments);
    });

    /// Starts the work in the next frame of the game loop. Until it is completed, IsIdle is false.
    Task<T> RunNextFrame<T>(Func<Task<T>> work)
    {
        var answer = new TaskCompletionSource<T>();
        waiting++;
        Post(async () =>
        {
            T result;
            try { result = await work(); }
            catch (Exception e)
            {
                waiting--;
                answer.SetException(e is HttpRequestException or OperationCanceledException ? ServerConnection.NoConnection() : e);
                return;
            }
            waiting--;
            answer.SetResult(result);
        });
        return answer.Task;
    }

    void Post(Action work) => context.Post(_ =>
    {
        if (!isClosed) work();
    }, null);
}
