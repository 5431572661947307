/*
 * Carries numbered questions, their answers and pushed values over a SignalR hub. Start launches
 * two loops on the thread pool: Connect opens the hub, waits until it closes and tries again, and
 * Send empties the outgoing queue. Ask registers a question in the open table and queues it; an
 * answer, a refusal, the time limit or End then takes it out and completes it. Results from the
 * hub reach that table through the post action, which keeps it on the game's context. Whoever
 * handles Opened must call EndTry when its sign-in is over, since FirstTry stays incomplete until
 * then.
 */
using System.Text.Json;
using System.Threading.Channels;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Microsoft.AspNetCore.SignalR.Client;

namespace Network;

/// A connection to a server that reconnects by itself. When it breaks, all pending requests fail. Runs on the game's synchronization context.
sealed class ServerConnection : IDisposable
{
    static readonly TimeSpan shortestPause = TimeSpan.FromSeconds(1), longestPause = TimeSpan.FromSeconds(5),
        longestTry = TimeSpan.FromSeconds(10), timeout = TimeSpan.FromSeconds(60);

    readonly HubConnection hub;
    readonly Channel<(string What, object?[] Arguments)> outgoing = Channel.CreateUnbounded<(string, object?[])>(new() { SingleReader = true });
    /// <summary>
    /// The unanswered questions by number. Take removes an entry before it is completed, so a late
    /// answer after a timeout finds nothing and is ignored.
    /// </summary>
    readonly Dictionary<int, (Action<JsonElement> Succeed, Action<CloudException> Fail)> open = [];
    readonly TaskCompletionSource firstTry = new();
    readonly CancellationTokenSource closing = new();
    readonly SemaphoreSlim retrySignal = new(0);
    readonly Action<Action> post;
    TaskCompletionSource? nextTry;
    /// <summary>
    /// Questions count from 1. RemoteCloud posts some messages with 0, so that an answer to them
    /// matches no entry.
    /// </summary>
    int lastQuestion;

    /// <param name="post">Runs an action on the game's context, in order.</param>
    public ServerConnection(ServerAddress server, Action<Action> post)
    {
        this.post = post;
        hub = new HubConnectionBuilder().WithUrl(new Uri(server.Uri, ServerRoutes.Hub), options =>
        {
            options.Transports = Microsoft.AspNetCore.Http.Connections.HttpTransportType.WebSockets;
            // SignalR allows skipping the negotiation only if WebSockets are the sole transport.
            options.SkipNegotiation = true;
            options.WebSocketConfiguration = socket => socket.RemoteCertificateValidationCallback = server.CertificateValidation;
        }).Build();
        hub.On<int, JsonElement>(nameof(IClientCallbacks.Answer), (requestId, answer) => post(() => Take(requestId)?.Succeed(answer)));
        hub.On<int, int, string>(nameof(IClientCallbacks.Refuse), (requestId, code, message) => post(() => Take(requestId)?.Fail(new(code, message))));
        hub.On<int, string?>(nameof(IClientCallbacks.Tell), (listener, json) => post(() => ValueReceived?.Invoke(listener, json)));
        hub.On<int, string>(nameof(IClientCallbacks.Change), (listener, change) => post(() => Changed?.Invoke(listener, change)));
        hub.On<int, int, string>(nameof(IClientCallbacks.Deny), (listener, code, message) => post(() => Denied?.Invoke(listener, new(code, message))));
        hub.On<long>(nameof(IClientCallbacks.TellTime), time => TimeReceived?.Invoke(time));
    }

    public event Action<int, string?>? ValueReceived;
    public event Action<int, string>? Changed;
    public event Action<int, CloudException>? Denied;

    /// Raised when the server has sent its time in Unix milliseconds: immediately, on any thread, because waiting for a frame would make the time late.
    public event Action<long>? TimeReceived;

    /// Raised when the connection to the server is open, before any other request is sent.
    public event Action? Opened;
    public event Action? Closed;

    /// <summary>
    /// Changed by posted actions, so it can lag slightly behind the hub's real state.
    /// </summary>
    public bool IsOpen { get; private set; }

    /// Completes when the first attempt to connect to the server has succeeded or failed.
    public Task FirstTry => firstTry.Task;

    public void Start()
    {
        _ = Task.Run(Connect);
        _ = Task.Run(Send);
    }

    public void Post(string what, params object?[] arguments)
    {
        // Without a connection the message is silently dropped; whoever needs it later must send
        // it again after Opened.
        if (IsOpen) outgoing.Writer.TryWrite((what, arguments));
    }

    public async Task<T> Ask<T>(string question, params object?[] arguments)
    {
        if (!IsOpen) throw NoConnection();
        var (number, answer) = (++lastQuestion, new TaskCompletionSource<T>());
        // Registered before the question is sent, so that even the fastest answer finds its entry.
        open[number] = (Read, error => answer.TrySetException(error));
        using var limit = new CancellationTokenSource(timeout);
        // The limit expires on another thread, so the failure is posted. If the answer was taken
        // first, Take returns null and nothing happens.
        using var end = limit.Token.Register(() => post(() => Take(number)?.Fail(new(CloudException.Unavailable, "The server doesn't answer"))));
        Post(question, [number, .. arguments]);
        return await answer.Task;

        void Read(JsonElement json)
        {
            try { answer.TrySetResult(json.Deserialize<T>(JsonSerializerOptions.Web)!); }
            catch (JsonException e)
            {
                // An unreadable answer fails only this question; the connection stays open.
                answer.TrySetException(
                new CloudException(CloudException.Unavailable, $"The server's answer can't be read: {e.Message}"));
            }
        }
    }

    /// Tries immediately to connect to the server, instead of waiting for the next regular attempt. Completes when the attempt is over, even if it failed.
    public Task TryNow()
    {
        // At most one signal is stored, so repeated calls don't cause a series of immediate
        // attempts. A signal given during an attempt shortens the pause after it.
        if (retrySignal.CurrentCount == 0) retrySignal.Release();
        return (nextTry ??= new()).Task;
    }

    public void EndTry()
    {
        // Connect posts this after a failed attempt, but after a successful one it is left to the
        // handler of Opened. Those who wait for FirstTry thus find the sign-in finished.
        firstTry.TrySetResult();
        (var completed, nextTry) = (nextTry, null);
        // The field is cleared first, since a waiting caller may continue at once and call TryNow
        // again, which then needs a new task.
        completed?.TrySetResult();
    }

    public void Dispose()
    {
        IsOpen = false;
        closing.Cancel();
        outgoing.Writer.TryComplete();
        _ = hub.DisposeAsync().AsTask();
    }

    public static CloudException NoConnection() => new(CloudException.Unavailable, "There is no connection");

    (Action<JsonElement> Succeed, Action<CloudException> Fail)? Take(int requestId) => open.Remove(requestId, out var found) ? found : null;

    async Task Connect()
    {
        var (pause, problem) = (shortestPause, "");
        while (!closing.IsCancellationRequested)
        {
            var closed = new TaskCompletionSource();
            Task OnClosed(Exception? _)
            {
                closed.TrySetResult();
                return Task.CompletedTask;
            }
            // Attached before the start, so that a connection that breaks immediately is still
            // noticed.
            hub.Closed += OnClosed;
            try
            {
                using (var limit = CancellationTokenSource.CreateLinkedTokenSource(closing.Token))
                {
                    limit.CancelAfter(longestTry);
                    await hub.StartAsync(limit.Token);
                }
                (pause, problem) = (shortestPause, "");
                // Begin and End are posted in this order, so each Opened comes before its Closed.
                post(Begin);
                await closed.Task.WaitAsync(closing.Token);
                post(End);
            }
            catch (OperationCanceledException) when (closing.IsCancellationRequested) { return; }
            catch (Exception e)
            {
                // The old message is read before the assignment replaces it, so a problem that
                // repeats is logged once. A successful connection resets it.
                if (problem != (problem = e.GetBaseException().Message)) VududuzLogger.LogWarning($"The server can't be reached: {problem}");
                post(EndTry);
            }
            finally { hub.Closed -= OnClosed; }
            // The random factor from 0.75 to 1.25 spreads the attempts of many clients: a pause of
            // 4 seconds lasts 3 to 5. TryNow ends it early.
            try { await retrySignal.WaitAsync(pause * (.75 + .5 * Random.Shared.NextDouble()), closing.Token); }
            catch (OperationCanceledException) { return; }
            // Failed attempts in a row are followed by pauses of 1, 2, 4 and then 5 seconds,
            // before the random factor.
            pause = pause * 2 < longestPause ? pause * 2 : longestPause;
        }
    }

    /// Sends the messages to the server one after another, in order. Messages for a broken connection are dropped.
    async Task Send()
    {
        await foreach (var (what, arguments) in outgoing.Reader.ReadAllAsync())
        {
            // A message that can't be sent doesn't stop the loop. If it was a question, its time
            // limit or End fails it.
            try { await hub.SendCoreAsync(what, arguments, closing.Token); }
            catch (Exception) when (closing.IsCancellationRequested) { return; }
            catch (Exception e) { VududuzLogger.LogMessage($"{what} isn't sent: {e.Message}"); }
        }
    }

    void Begin()
    {
        // Must be set before the event, because its handler sends the sign-in at once and Post
        // would drop it.
        IsOpen = true;
        Opened?.Invoke();
    }

    void End()
    {
        // Set first, so that a caller who asks again on failure is refused immediately. The keys
        // are copied because Take changes the table during the loop.
        IsOpen = false;
        foreach (var requestId in open.Keys.ToList()) Take(requestId)?.Fail(NoConnection());
        Closed?.Invoke();
    }
}
