using System.Diagnostics;
using Infrastructure.Cloud;
using Infrastructure.Storage;

namespace Network;

/// The online world on a server, for a game that shares it with others. While the server is away, the game plays as without a network.
public sealed partial class RemoteCloud : ICombinedCloud, IDisposable
{
    readonly SynchronizationContext context;
    readonly SignInStore token;
    readonly ServerConnection serverConnection;
    readonly HttpClient files;
    readonly Func<string?> lastSaveOwner;
    bool isClosed;
    int waiting;

    /// <param name="folder">For what this game keeps of the server.</param>
    /// <param name="clock">Hears the server's time.</param>
    public RemoteCloud(ServerAddress server, IDisk disk, string folder, SynchronizationContext context, Func<string?> lastSaveOwner, ServerClock? clock = null)
    {
        (this.context, this.lastSaveOwner) = (context, lastSaveOwner);
        token = new(disk, folder);
        ReturnToRememberedUser();
        var handler = new SocketsHttpHandler { ConnectTimeout = TimeSpan.FromSeconds(10) };
        handler.SslOptions.RemoteCertificateValidationCallback = server.CertificateValidation;
        files = new(handler) { BaseAddress = server.Uri, Timeout = TimeSpan.FromSeconds(60) };
        serverConnection = new(server, Post);
        serverConnection.Opened += OnOpened;
        serverConnection.Closed += () => ReachabilityChanged?.Invoke();
        serverConnection.Told += (listener, json) => Hear(listener, json);
        serverConnection.Changed += (listener, change) =>
            Hear(listener, subscriptions.TryGetValue(listener, out var known) ? JsonListDiff.Apply(known.Last?.Json, change) : null);
        serverConnection.Denied += OnDenied;
        if (clock != null) serverConnection.TimeTold += clock.Hear;
        serverConnection.Start();
    }

    public event Action? ReachabilityChanged;

    /// Until the first try has failed, nobody need despair.
    public NetworkReachability Reachability
        => serverConnection.IsOpen || !serverConnection.FirstTry.IsCompleted ? NetworkReachability.ReachableViaLocalAreaNetwork
            : NetworkReachability.NotReachable;

    /// Nobody waits for an answer or a first value.
    public bool IsQuiet => serverConnection.FirstTry.IsCompleted && waiting == 0
        && (!serverConnection.IsOpen || subscriptions.Values.All(subscription => subscription.Last != null));

    /// Who was signed in stays so without the server, too.
    public async Task<DependencyStatus> CheckDependencies()
    {
        await serverConnection.FirstTry;
        if (CurrentUser == null && token.Current is { } kept && !serverConnection.IsOpen) Become(kept);
        if (CurrentUser == null && serverConnection.IsOpen) await ReleaseLostSave();
        return DependencyStatus.Available;
    }

    public Task FixDependencies() => Task.CompletedTask;

    /// Asks this server, whatever the address: no other is any business of the game's. Who taps "Try again" needn't wait until the line does so by itself.
    public Task<bool> Reaches(string address) => Later(async () =>
    {
        await serverConnection.FirstTry;
        if (!serverConnection.IsOpen) await serverConnection.TryNow();
        if (!serverConnection.IsOpen) return false;
        using var answer = await files.GetAsync(ServerEndpoints.Pulse);
        return answer.IsSuccessStatusCode;
    });

    public Task<string> Call(string deployedName, string parameters) => Ask<string>(nameof(IServerRequests.Call), deployedName, parameters);

    public async Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration)
        => await Ask<Dictionary<string, string>>(nameof(IServerRequests.FetchRemoteValues));

    /// Nothing can be pushed to a desktop.
    public Task<string> GetToken() => Later(() => Task.FromResult(""));

    /// Waits for files.
    public void Finish(TimeSpan limit, Action goOn)
    {
        for (var waited = Stopwatch.StartNew(); underWay.Count > 0 && waited.Elapsed < limit; goOn())
        {
            try { Task.WaitAll([.. underWay], limit); }
            catch (AggregateException) { }                        // who has sent it knows
        }
    }

    public void Dispose()
    {
        isClosed = true;
        serverConnection.Dispose();
        files.Dispose();
    }

    /// What comes first decides who everybody after it is.
    async void OnOpened()
    {
        var (kept, isPlaying, early) = (token.Current, CurrentUser != null, earlyDenials = []);
        provenName = null;                                        // the server has forgotten the proof with the line
        try
        {
            var resuming = kept == null ? null : serverConnection.Ask<SignInResponse?>(nameof(IServerRequests.Resume), kept.UserId, kept.Token);
            foreach (var (listener, subscription) in subscriptions) serverConnection.Say(nameof(IServerRequests.Listen), listener, subscription.Query);
            var known = resuming == null ? null : await resuming;
            if (known != null && token.Current != null) Admit(known);      // else the player has left meanwhile
            else if (resuming != null) Become(null);              // the token stays: tomorrow the right world may be open again
        }
        catch (CloudException e) when (e.Code == CloudException.ObjectNotFound && kept != null) { NoteDeletion(kept.UserId); }
        catch (CloudException) { }                                // the line has broken again
        finally                                                   // the start of the game waits for it, whatever has failed
        {
            serverConnection.EndTry();
            EndPastTokens();
            ReachabilityChanged?.Invoke();
        }
        if (CurrentUser == null) await ReleaseLostSave(isPlaying);
        if (early == earlyDenials) earlyDenials = null;
        foreach (var (listener, denial) in early)
        {
            if (CurrentUser == null || CurrentUser.UserId == kept?.UserId) OnDenied(listener, denial);
            else if (subscriptions.TryGetValue(listener, out var subscription))
                serverConnection.Say(nameof(IServerRequests.Listen), listener, subscription.Query);
        }
    }

    Task<T> Ask<T>(string question, params object?[] arguments) => Later(async () =>
    {
        await serverConnection.FirstTry;
        return await serverConnection.Ask<T>(question, arguments);
    });

    /// A turn after the question.
    Task<T> Later<T>(Func<Task<T>> work)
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
