/*
 * Gives database access through the hub connection and file access through HTTP. Reads and writes
 * are single questions sent with Ask, while a listener stays in the subscriptions, and its values
 * or its refusal come back through OnValueReceived and OnDenied. OnOpened in the same class sends
 * the stored subscriptions again on a new connection and settles the refusals collected in the
 * meantime. File requests go through Send, which adds the login, and Exchange, which turns the
 * status code into a result or a CloudException.
 */
using System.Net;
using System.Net.Http.Json;
using System.Text.Json;
using Infrastructure.Cloud;

namespace Network;

/// The part that gives access to a server's database and files.
public sealed partial class RemoteCloud : IRealtimeDatabase, IObjectStorage
{
    readonly Dictionary<int, Subscription> subscriptions = [];
    /// <summary>
    /// Holds the thread pool's tasks and not those returned to callers, which need the game's
    /// context to complete. Finish can therefore block on them.
    /// </summary>
    readonly List<Task> runningTasks = [];
    int lastListener;
    List<(int Listener, CloudException Denial)>? earlyDenials;   // collected while signing in

    public async Task<DataSnapshot> Read(DatabaseQuery query) => new(query.Path, await Ask<string?>(nameof(IServerRequests.Read), query));

    /// Listens to a query. Continues after a lost connection: the server then sends the value again, and only differences are reported.
    public IDisposable Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError)
    {
        var listener = ++lastListener;
        // Stored before it is posted: without a connection, Post drops the message, and OnOpened
        // later sends it from here.
        subscriptions[listener] = new(query, onValue, onError);
        serverConnection.Post(nameof(IServerRequests.Listen), listener, query);
        return new CallbackDisposable(() =>
        {
            // Removal fails after a denial or an earlier Dispose, so Forget is sent at most once.
            if (subscriptions.Remove(listener)) serverConnection.Post(nameof(IServerRequests.Forget), listener);
        });
    }

    public Task Write(string path, bool value) => Ask<bool>(nameof(IServerRequests.Write), path, value);

    public Task<ObjectMetadata> Put(string path, byte[] bytes, IReadOnlyDictionary<string, string>? metadata)
    {
        // Metadata travels in a header beside the raw bytes. Null becomes "{}", which is sent as
        // "e30=".
        var custom = Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(metadata ?? new Dictionary<string, string>()));
        return Send(HttpMethod.Put, path, ReadMetadata, request =>
        {
            request.Content = new ByteArrayContent(bytes);
            request.Headers.Add(ServerRoutes.Metadata, custom);
        });
    }

    public Task<ObjectMetadata> GetMetadata(string path) => Send(HttpMethod.Get, path, ReadMetadata, query: "?metadata");

    public Task<byte[]> GetBytes(string path) => Send(HttpMethod.Get, path, content => content.ReadAsByteArrayAsync());

    public Task ChangeMetadata(string path, IReadOnlyDictionary<string, string> changes) =>
        Send(HttpMethod.Patch, path, _ => Task.FromResult(true), request => request.Content = JsonContent.Create(changes));

    public Task Delete(string path, long? generation = null)
        => Send(HttpMethod.Delete, path, _ => Task.FromResult(true), query: generation == null ? "" : $"?generation={generation}");

    Task<T> Send<T>(HttpMethod method, string path, Func<HttpContent, Task<T>> read, Action<HttpRequestMessage>? fill = null, string query = "")
        => RunNextFrame(async () =>
    {
        await serverConnection.FirstTry;
        // Checked only after the first try, since signing in may replace or clear the token.
        if (token.Current is not { Token: { } secret } signInResponse) throw new CloudException(CloudException.PermissionDenied, "Permission denied");
        // Segments are escaped one by one to keep the slashes: "a b/c" becomes "a%20b/c".
        using var request = new HttpRequestMessage(method, $"{ServerRoutes.Files}/{string.Join('/', path.Split('/').Select(Uri.EscapeDataString))}{query}");
        request.Headers.Authorization = new("Bearer", $"{signInResponse.UserId}.{secret}");
        fill?.Invoke(request);
        var work = Task.Run(() => Exchange(request, read));
        runningTasks.Add(work);
        // Awaiting here keeps the request undisposed and the task listed until the transfer has
        // ended.
        try { return await work; }
        finally { runningTasks.Remove(work); }
    });

    async Task<T> Exchange<T>(HttpRequestMessage request, Func<HttpContent, Task<T>> read)
    {
        using var answer = await files.SendAsync(request);
        if (answer.IsSuccessStatusCode) return await read(answer.Content);
        // A size refusal (413) counts as denied, while a status such as 500 becomes Unavailable.
        throw answer.StatusCode switch
        {
            HttpStatusCode.NotFound => new CloudException(CloudException.ObjectNotFound, "Object does not exist"),
            HttpStatusCode.Unauthorized or HttpStatusCode.Forbidden or HttpStatusCode.RequestEntityTooLarge =>
                new CloudException(CloudException.PermissionDenied, "Permission denied"),
            _ => new CloudException(CloudException.Unavailable, $"The server has answered {(int)answer.StatusCode}"),
        };
    }

    static async Task<ObjectMetadata> ReadMetadata(HttpContent content) => (await content.ReadFromJsonAsync<ObjectMetadata>())!;

    void OnValueReceived(int listener, string? json)
    {
        // A value may still arrive after its listener was removed.
        if (!subscriptions.TryGetValue(listener, out var subscription)) return;
        var value = new DataSnapshot(subscription.Query.Path, json);
        if (value == subscription.Last) return;
        // Set before the callback, because the next Changed message is applied to this value.
        subscription.Last = value;
        subscription.OnValue(value);
    }

    void OnDenied(int listener, CloudException error)
    {
        // During sign-in a refusal may concern the former user, so OnOpened decides later whether
        // to report it or to ask again.
        if (earlyDenials != null) earlyDenials.Add((listener, error));
        else if (subscriptions.Remove(listener, out var subscription)) subscription.OnError(error);
    }

    sealed record Subscription(DatabaseQuery Query, Action<DataSnapshot> OnValue, Action<CloudException> OnError)
    {
        /// <summary>
        /// Null until the first value has arrived, which keeps IsIdle false while the connection is
        /// open.
        /// </summary>
        public DataSnapshot? Last { get; set; }
    }

    sealed class CallbackDisposable(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
