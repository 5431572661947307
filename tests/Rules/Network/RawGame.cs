/*
 * Speaks to a server over SignalR and HTTP as the game would, but lets a test choose each request.
 * Enter, Another and Again open connections: with a new user, with none, or with the same user.
 * Ask gives each request a number and waits; the handlers set up in the constructor pass the
 * server's answer or refusal to Settle, which completes the waiting task with that number.
 * Messages that answer no request go to Told. Both the hub and the file client connect through
 * Handler, and so from the same local address.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using Backend.Users;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Network;

namespace Tests.Network;

/// A connection to a server without the game, which can send any requests.
sealed class RawGame : IAsyncDisposable
{
    readonly ServerAddress server;
    readonly IPAddress home;
    readonly HubConnection hub;
    readonly HttpClient files;
    /// <summary>
    /// The calls that still wait for an answer, by request number. An entry whose answer never
    /// comes stays, and its task is never completed.
    /// </summary>
    readonly ConcurrentDictionary<int, TaskCompletionSource<string>> open = [];
    readonly TaskCompletionSource closed = new(TaskCreationOptions.RunContinuationsAsynchronously);
    int last;

    RawGame(ServerAddress server, IPAddress home)
    {
        (this.server, this.home, files) = (server, home, new(Handler()) { BaseAddress = server.Uri });
        hub = new HubConnectionBuilder().WithUrl(new Uri(server.Uri, ServerRoutes.Hub), options =>
        {
            (options.Transports, options.SkipNegotiation) = (HttpTransportType.WebSockets, true);
            // The hub's socket would otherwise choose its local address itself. Connecting through
            // Handler binds it to the given one, as for files.
            options.WebSocketFactory = async (line, cancellationToken) =>
            {
                var socket = new ClientWebSocket();
                await socket.ConnectAsync(line.Uri, new HttpMessageInvoker(Handler()), cancellationToken);
                return socket;
            };
        }).Build();
        // A text loses its quotes, anything else stays raw JSON. So an object without members
        // gives "{}", and a missing result gives "null".
        hub.On<int, JsonElement>(nameof(IClientCallbacks.Answer), (requestId, answer) => Settle(requestId, answer.ValueKind == JsonValueKind.String ? answer.GetString()! : answer.GetRawText()));
        hub.On<int, int, string>(nameof(IClientCallbacks.Refuse), (requestId, code, _) => Settle(requestId, $"refused {code}"));
        hub.On<int, string?>(nameof(IClientCallbacks.Tell), (_, json) => Told?.Invoke(json ?? ""));
        hub.On<int, string>(nameof(IClientCallbacks.Change), (_, change) => Told?.Invoke(change));
        // Also raised when this side closes the connection.
        hub.Closed += _ =>
        {
            closed.TrySetResult();
            return Task.CompletedTask;
        };
    }

    /// Raised for each message of the server.
    public event Action<string>? Told;

    public string UserId { get; private set; } = "";
    public string Token { get; private set; } = "";
    public Task Closed => closed.Task;

    /// Connects as a new user.
    /// <param name="home">One of this machine's local addresses.</param>
    public static async Task<RawGame> Enter(ServerAddress server, IPAddress? home = null)
    {
        var game = await Open(server, home ?? IPAddress.Loopback);
        // The token is known only from this answer. Again and Save need it later to prove who the
        // user is.
        var signInResponse = JsonSerializer.Deserialize<SignInResponse>(await game.Ask(nameof(IServerRequests.SignUp)), JsonSerializerOptions.Web)!;
        (game.UserId, game.Token) = (signInResponse.UserId, signInResponse.Token!);
        return game;
    }

    /// Another connection without a user.
    public Task<RawGame> Another() => Open(server, home);

    /// Another connection of the same user.
    public async Task<RawGame> Again()
    {
        var game = await Another();
        // The new connection has no user until this is answered. Only then are id and token taken
        // over.
        await game.Ask(nameof(IServerRequests.Resume), UserId, Token);
        (game.UserId, game.Token) = (UserId, Token);
        return game;
    }

    public async Task<HttpStatusCode> Save(HttpContent save, string metadata = "{}")
    {
        using var request = new HttpRequestMessage(HttpMethod.Put, $"{ServerRoutes.Files}/{SaveHistory.FolderOf(UserId)}/{SaveHistory.Regular}") { Content = save };
        request.Headers.Authorization = new("Bearer", $"{UserId}.{Token}");
        // A header can't hold any character whatever, so the JSON is sent as Base64 of its UTF-8
        // bytes.
        request.Headers.Add(ServerRoutes.Metadata, Convert.ToBase64String(Encoding.UTF8.GetBytes(metadata)));
        request.Headers.ExpectContinue = true;                    // otherwise the refusal would abort the running upload
        using var answer = await files.SendAsync(request);
        return answer.StatusCode;
    }

    public Task<string> Call(string function, string parameters) => Ask(nameof(IServerRequests.Call), function, parameters);

    /// The answer as JSON, or as it is if it is a text. If the call fails, "refused" with the code.
    public async Task<string> Ask(string what, params object?[] arguments)
    {
        // Calls may be started side by side, so the number is raised atomically and no two share
        // one.
        var (requestId, answer) = (Interlocked.Increment(ref last), new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously));
        // Must be stored before sending. The answer can arrive before SendCoreAsync returns, and
        // Settle would drop it if it found no entry.
        open[requestId] = answer;
        await hub.SendCoreAsync(what, [requestId, .. arguments]);
        return await answer.Task;
    }

    /// Links the save to an account name.
    public async Task Own(string name, string password)
    {
        await Ask(nameof(IServerRequests.ProveName), name, password);
        // The name has to be proved first on this connection, otherwise IssueCode answers "null"
        // and there is nothing to link with.
        await Ask(nameof(IServerRequests.Link), new CloudCredential(IPlayerAccount.ProviderId, await Ask(nameof(IServerRequests.IssueCode))));
    }

    /// <summary>
    /// Returns once the request is sent. What the listener is told arrives through Told, without
    /// its number.
    /// </summary>
    public Task Listen(int listener, DatabaseQuery query) => hub.SendAsync(nameof(IServerRequests.Listen), listener, query);

    public async ValueTask DisposeAsync()
    {
        files.Dispose();
        await hub.DisposeAsync();
    }

    static async Task<RawGame> Open(ServerAddress server, IPAddress home)
    {
        var game = new RawGame(server, home);
        await game.hub.StartAsync();
        return game;
    }

    void Settle(int requestId, string answer)
    {
        // Removes the entry, so a second answer with the same number, or one with an unknown
        // number, is ignored.
        if (open.TryRemove(requestId, out var waiting)) waiting.SetResult(answer);
    }

    SocketsHttpHandler Handler() => new()
    {
        Expect100ContinueTimeout = TimeSpan.FromMinutes(1),
        ConnectCallback = async (call, cancellationToken) =>
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            // The server sees this address as the client's, which matters for limits that are
            // counted by address. Port 0 takes any free one.
            socket.Bind(new IPEndPoint(home, 0));
            await socket.ConnectAsync(call.DnsEndPoint, cancellationToken);
            // The stream owns the socket, so closing the connection also closes it.
            return new NetworkStream(socket, ownsSocket: true);
        },
    };
}
