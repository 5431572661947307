using System.Collections.Concurrent;
using System.Text.Json;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.SignalR.Client;
using Network;

namespace Tests.Network;

/// A line to a server without the game behind it. Asks whatever it likes.
sealed class RawGame : IAsyncDisposable
{
    readonly ServerAddress server;
    readonly HubConnection hub;
    readonly ConcurrentDictionary<int, TaskCompletionSource<string>> open = [];
    readonly TaskCompletionSource closed = new(TaskCreationOptions.RunContinuationsAsynchronously);
    int last;

    RawGame(ServerAddress server)
    {
        this.server = server;
        hub = new HubConnectionBuilder().WithUrl(new Uri(server.Uri, Doors.Questions)).Build();
        hub.On<int, JsonElement>(nameof(IAnswers.Answer), (question, answer) => Settle(question, answer.ValueKind == JsonValueKind.String ? answer.GetString()! : answer.GetRawText()));
        hub.On<int, int, string>(nameof(IAnswers.Refuse), (question, code, _) => Settle(question, $"refused {code}"));
        hub.On<int, string?>(nameof(IAnswers.Tell), (_, json) => Told?.Invoke(json ?? ""));
        hub.On<int, string>(nameof(IAnswers.Change), (_, change) => Told?.Invoke(change));
        hub.Closed += _ =>
        {
            closed.TrySetResult();
            return Task.CompletedTask;
        };
    }

    /// Whatever a listener hears.
    public event Action<string>? Told;

    public string UserId { get; private set; } = "";
    public string Token { get; private set; } = "";
    public Task Closed => closed.Task;

    /// Signed up as somebody new.
    public static async Task<RawGame> Enter(ServerAddress server)
    {
        var game = await Open(server);
        var admission = JsonSerializer.Deserialize<Admission>(await game.Ask(nameof(IQuestions.SignUp)), JsonSerializerOptions.Web)!;
        (game.UserId, game.Token) = (admission.UserId, admission.Token!);
        return game;
    }

    /// Who hasn't signed in.
    public Task<RawGame> Another() => Open(server);

    public Task<string> Call(string function, string parameters) => Ask(nameof(IQuestions.Call), function, parameters);

    /// The answer in JSON, a text as it is, or "refused" with the code.
    public async Task<string> Ask(string what, params object?[] arguments)
    {
        var (question, answer) = (Interlocked.Increment(ref last), new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously));
        open[question] = answer;
        await hub.SendCoreAsync(what, [question, .. arguments]);
        return await answer.Task;
    }

    /// Links the kingdom to a name.
    public async Task Own(string name, string password)
    {
        await Ask(nameof(IQuestions.ProveName), name, password);
        await Ask(nameof(IQuestions.Link), new CloudCredential(IPlatformAccount.ProviderId, await Ask(nameof(IQuestions.IssueCode))));
    }

    public Task Listen(int listener, DatabaseQuery query) => hub.SendAsync(nameof(IQuestions.Listen), listener, query);

    public ValueTask DisposeAsync() => hub.DisposeAsync();

    static async Task<RawGame> Open(ServerAddress server)
    {
        var game = new RawGame(server);
        await game.hub.StartAsync();
        return game;
    }

    void Settle(int question, string answer)
    {
        if (open.TryRemove(question, out var waiting)) waiting.SetResult(answer);
    }
}
