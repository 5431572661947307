/*
 * Sends requests to a running server that the game itself would not send, by RawGame, HttpClient
 * or a bare WebSocket. Two tables hold the cases for questions and for files; a theory takes each
 * by its name, lets a second user (the thief) send it, and compares the answer as well as the data
 * of the first user (the victim). The other tests send too much, too fast or without reading, and
 * then check that an honest connection still gets its answers. Tests that need other limits open a
 * server of their own.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Net.WebSockets;
using System.Text;
using Backend.Users;
using Infrastructure.Cloud;
using Network;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

/// A modified client can send anything. It must get and change nothing, and other clients must still be served.
public sealed class HostileTests : IDisposable
{
    /// <summary>
    /// Denied is the code for paths that the user may not read or write. Invalid is what the cases
    /// below expect for parameters that can't be parsed, such as cut-off JSON or 1e400.
    /// </summary>
    const int Denied = CloudException.PermissionDenied, Invalid = 5;

    /// Calls with the id of another user, and the error code. If a call is allowed, its answer.
    static readonly Dictionary<string, (Func<RawGame, string, Task<string>> Ask, string Answer)> questions = new()
    {
        ["call without signing in"] = (async (game, _) => await (await game.Another()).Call("main-users-login", "{}"), "refused 1"),
        ["read without signing in"] = (async (game, victim) => await (await game.Another()).Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users/{victim}")), $"refused {Denied}"),
        ["wrong token"] = ((game, victim) => game.Ask(nameof(IServerRequests.Resume), victim, new string('0', 64)), "null"),
        ["own token for another"] = ((game, victim) => game.Ask(nameof(IServerRequests.Resume), victim, game.Token), "null"),
        ["ended token"] = (async (game, _) =>
        {
            // The token must be ended before it is tried. Resume then answers "null", as it does
            // for a token that was never right, and not with a refusal.
            await game.Ask(nameof(IServerRequests.EndToken), game.UserId, game.Token);
            return await game.Ask(nameof(IServerRequests.Resume), game.UserId, game.Token);
        }, "null"),
        ["another's id as parameter"] = (async (game, victim) =>
        {
            // The answer to the login is dropped. Only the read after it is compared here; that
            // the other user's record has not changed is checked by the test itself.
            await game.Call("main-users-login", $$"""{ "userId": "{{victim}}", "devUserId": "{{victim}}", "name": "Thief" }""");
            return await game.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users-public/{victim}/name"));
        }, $"refused {Denied}"),
        ["another's letters"] = ((game, victim) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"messages/{victim}")), $"refused {Denied}"),
        ["another's preferences"] = ((game, victim) => game.Ask(nameof(IServerRequests.Write), $"users/prefs/{victim}/bells", false), $"refused {Denied}"),
        ["a record by hand"] = ((game, _) => game.Ask(nameof(IServerRequests.Write), $"users/{game.UserId}/isBlocked", false), $"refused {Denied}"),
        ["tokens"] = ((game, victim) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"tokens/{victim}")), $"refused {Denied}"),
        ["names and passwords"] = ((game, _) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery("platform-names")), $"refused {Denied}"),
        ["all users"] = ((game, _) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery("users")), $"refused {Denied}"),
        ["users by what is private"] = ((game, _) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery("users", "pushToken", "\"secret\"")), $"refused {Denied}"),
        ["users by SQL"] = ((game, _) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery("users", "name') OR 1=1 --", "1")), $"refused {Denied}"),
        ["a guild's chat"] = ((game, _) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery("chats/guilds/banner-0", "time", LimitToLast: 20)), $"refused {Denied}"),
        ["a path upwards"] = ((game, victim) => game.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users/{game.UserId}/../{victim}")), $"refused {Denied}"),
        ["a developer's command"] = ((game, victim) => game.Call("main-support-blockUser", $$"""{ "userId": "{{victim}}" }"""), "refused 0"),
        ["broken JSON"] = ((game, _) => game.Call("main-users-updateAvatar", """{ "avatar": """), $"refused {Invalid}"),
        ["deep JSON"] = ((game, _) => game.Call("main-users-updateAvatar", new string('[', 20_000)), $"refused {Invalid}"),
        ["negative damage"] = ((game, _) => game.Call("main-ruzori-battle-generatePotential", """{ "count": -2147483649 }"""), """{"items":[]}"""),
        ["an overflowing number"] = ((game, _) => game.Call("main-ruzori-battle-generatePotential", """{ "count": 1e400 }"""), $"refused {Invalid}"),
    };

    /// The same for files: method, path below the folder of all saves, and HTTP status.
    static readonly Dictionary<string, (string Method, Func<string, string> Path, bool HasToken, HttpStatusCode Status)> files = new()
    {
        ["another's save"] = ("GET", victim => $"{victim}/data.sdm", true, HttpStatusCode.Forbidden),
        ["another's save, over the own"] = ("GET", victim => $"own/..%2F{victim}/data.sdm", true, HttpStatusCode.Forbidden),
        ["another's save replaced"] = ("PUT", victim => $"{victim}/data.sdm", true, HttpStatusCode.Forbidden),
        ["another's save deleted"] = ("DELETE", victim => $"{victim}/data.sdm", true, HttpStatusCode.Forbidden),
        ["a program in the own folder"] = ("PUT", _ => "own/run.sh", true, HttpStatusCode.Forbidden),
        ["without a token"] = ("PUT", _ => "own/data.sdm", false, HttpStatusCode.Unauthorized),
        ["too large a save"] = ("PUT", _ => "own/data.sdm?large", true, HttpStatusCode.RequestEntityTooLarge),
    };

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so no case sees the users, files or
    /// used-up limits of another.
    /// </summary>
    readonly Sky sky = new(isServed: true);

    /// <summary>
    /// Only the names are handed to xUnit, because delegates can't be serialized as test data. The
    /// test looks up its case by the name.
    /// </summary>
    public static TheoryData<string> Questions => [.. questions.Keys];
    public static TheoryData<string> Files => [.. files.Keys];

    public void Dispose() => sky.Dispose();

    [Theory, MemberData(nameof(Questions))]
    public async Task A_question_out_of_turn_is_refused(string name)
    {
        await using var victim = await RawGame.Enter(sky.Server!.Address);
        await using var thief = await RawGame.Enter(sky.Server.Address);
        // Read by its owner before and after. A request that is refused but has still changed
        // something would otherwise pass.
        var before = await victim.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users/{victim.UserId}"));
        var (ask, answer) = questions[name];
        Assert.Equal(answer, await ask(thief, victim.UserId));
        Assert.Equal(before, await victim.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"users/{victim.UserId}")));
    }

    [Theory, MemberData(nameof(Files))]
    public async Task A_file_of_others_is_out_of_reach(string name)
    {
        await using var victim = await RawGame.Enter(sky.Server!.Address);
        await using var thief = await RawGame.Enter(sky.Server.Address);
        // Put straight into the store, so that a GET has something to find, and a PUT or DELETE
        // something to spoil. The last line of the test checks that these three bytes are still
        // there.
        sky.Transact(() => sky.World.Store.PutObject($"{SaveHistory.Folder}/{victim.UserId}/data.sdm", [1, 2, 3], new Dictionary<string, string>()));
        var (method, path, hasToken, status) = files[name];
        // By default the client waits only a second for the server's go-ahead and then sends the
        // body anyway. A minute gives the refusal time to arrive first.
        using var http = new HttpClient(new SocketsHttpHandler { Expect100ContinueTimeout = TimeSpan.FromMinutes(1) });
        // "own/" stands for the sender's folder, so "own/..%2Fvictim/data.sdm" becomes
        // "thief/..%2Fvictim/data.sdm". The slash has to be encoded: Uri would resolve a plain
        // "../" before anything is sent, and the server would never see it.
        using var request = new HttpRequestMessage(new(method), new Uri(sky.Server.Address.Uri, $"{ServerRoutes.Files}/{SaveHistory.Folder}/{path(victim.UserId).Replace("own/", $"{thief.UserId}/")}"));
        if (hasToken) request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", $"{thief.UserId}.{thief.Token}");
        request.Headers.Add(ServerRoutes.Metadata, Convert.ToBase64String("{}"u8));
        // The query "?large" is only a mark for this line: 9 << 20 is 9 * 1,048,576 = 9,437,184
        // bytes. Each other upload has 10.
        if (method == "PUT") request.Content = new ByteArrayContent(new byte[path("").EndsWith("large") ? 9 << 20 : 10]);
        request.Headers.ExpectContinue = true;                    // otherwise the refusal would abort the running upload
        using var answer = await http.SendAsync(request);
        Assert.Equal(status, answer.StatusCode);
        Assert.Equal([1, 2, 3], await sky.Server.Host.Do(world => world.Store.ReadObject($"{SaveHistory.Folder}/{victim.UserId}/data.sdm")));
    }

    [Fact]
    public async Task A_deleted_account_opens_no_file()
    {
        await using var game = await RawGame.Enter(sky.Server!.Address);
        var folder = SaveHistory.FolderOf(game.UserId);
        // Gives the account a stored file before it is deleted.
        sky.Transact(() => sky.World.Store.PutObject($"{folder}/{SaveHistory.Backup}", [1, 2, 3], new Dictionary<string, string>()));
        Assert.Equal("true", await game.Ask(nameof(IServerRequests.DeleteAccount)));

        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(sky.Server.Address.Uri, $"{ServerRoutes.Files}/{folder}/{SaveHistory.Regular}"));
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", $"{game.UserId}.{game.Token}");
        using var answer = await http.SendAsync(request);
        // Unauthorized and not NotFound: the token has ended with the account, so the request
        // fails before any file matters.
        Assert.Equal(HttpStatusCode.Unauthorized, answer.StatusCode);
    }

    [Fact]
    public async Task A_flood_holds_up_only_the_one_who_sends_it()
    {
        await using var honest = await RawGame.Enter(sky.Server!.Address);
        await using var flooding = await RawGame.Enter(sky.Server.Address);
        // ToList starts all 3000 calls at once. Without it they would only be sent when the list
        // is read at the end, after the honest calls.
        var flood = Enumerable.Range(0, 3000).Select(_ => flooding.Call("main-users-logEnergyUsage", "{}")).ToList();
        for (var call = 0; call < 20; call++) Assert.Equal("{}", await honest.Call("main-users-logEnergyUsage", "{}"));
        // At least one call of the flood must still be open. If all were answered, the honest
        // calls might simply have waited for the flood to pass.
        Assert.Contains(flood, call => !call.IsCompleted);
    }

    [Fact]
    public async Task A_message_that_is_too_large_ends_the_line_and_nothing_else()
    {
        await using var honest = await RawGame.Enter(sky.Server!.Address);
        await using var sender = await RawGame.Enter(sky.Server.Address);
        // Not awaited, because a call is completed only by an answer, and none comes when the line
        // is cut. The test waits for the end of the connection instead.
        _ = sender.Call("main-users-login", new string('x', 300_000));
        await sender.Closed;
        Assert.Equal("{}", await honest.Call("main-users-logEnergyUsage", "{}"));
    }

    [Fact]
    public async Task Nobody_signs_up_for_ever_by_a_name_either()
    {
        using var other = new Sky();
        // A low limit, on a server of its own, so that three sign-ups are enough to reach it.
        using var server = new OpenServer(other.World, "--Limits:SignUpsPerAddressAndHour=3");
        await using var game = await RawGame.Enter(server.Address);
        await game.Ask(nameof(IServerRequests.ProveName), "Rowan", "open sesame");
        List<string> answers = [];
        // Entering has already used one of the three sign-ups. The first two rounds use the
        // others, and the third is refused, hence false, false, true. Unlinking after each round
        // frees the name, so that the next sign-in has to make a new user and doesn't find the
        // last one.
        for (var user = 0; user < 3; user++)
        {
            answers.Add(await game.Ask(nameof(IServerRequests.SignIn), new CloudCredential(IPlayerAccount.ProviderId, await game.Ask(nameof(IServerRequests.IssueCode)))));
            await game.Ask(nameof(IServerRequests.Unlink), IPlayerAccount.ProviderId);
        }
        Assert.Equal([false, false, true], answers.Select(answer => answer == $"refused {ServerRoutes.BusyStatusCode}"));
    }

    /// A client that sends requests but never reads the answers.
    [Fact]
    public async Task Who_does_not_read_is_cut_off()
    {
        using var other = new Sky();
        // Little may stay unread, but very many calls may be open, so that it is the unread
        // answers that end the connection and not the number of calls.
        using var server = new OpenServer(other.World, "--Limits:UnreadBytes=100000", "--Limits:CallsAtOnce=100000");
        await using var honest = await RawGame.Enter(server.Address);
        // A bare WebSocket, because SignalR's own client reads in the background and would take in
        // the answers.
        using var deaf = new ClientWebSocket();
        await deaf.ConnectAsync(new UriBuilder(server.Address.Uri) { Scheme = "ws", Path = ServerRoutes.Hub }.Uri, default);
        // SignalR expects this handshake before any other message. In the messages after it, type
        // 1 is a call of a hub method.
        await Say("""{ "protocol": "json", "version": 1 }""");
        await Say("""{ "type": 1, "target": "SignUp", "arguments": [1] }""");
        // Which exception it is depends on the moment at which the cut is noticed, so any will do.
        // If all 100,000 messages can be sent, the test fails.
        await Assert.ThrowsAnyAsync<Exception>(async () =>
        {
            for (var requestId = 0; requestId < 100_000; requestId++)
                await Say("""{ "type": 1, "target": "Read", "arguments": [2, { "path": "chats/global/main", "orderByChild": "time", "limitToLast": 100 }] }""");
        });
        Assert.Equal("{}", await honest.Call("main-users-logEnergyUsage", "{}"));

        // The character 1E ends each message in SignalR's JSON protocol. Without it the server
        // would go on waiting for the rest.
        Task Say(string json) => deaf.SendAsync(Encoding.UTF8.GetBytes($"{json}\u001e"), WebSocketMessageType.Text, endOfMessage: true, default);
    }

    [Fact]
    public async Task A_password_opens_a_name_and_guesses_are_slowed()
    {
        await using var owner = await RawGame.Enter(sky.Server!.Address);
        await owner.Own("Rowan", "open sesame");
        await using var guesser = await RawGame.Enter(sky.Server.Address);
        List<string> answers = [];
        // The name is written in lower case on purpose. For a free name this call succeeds, as it
        // does in Own, so the answer "false" shows that "rowan" is taken as the owner's "Rowan".
        for (var guess = 0; guess < 6; guess++) answers.Add(await guesser.Ask(nameof(IServerRequests.ProveName), "rowan", $"open door {guess}"));
        Assert.Equal("false", answers[0]);
        // Which of the six guesses is the first to be refused is left open.
        Assert.Contains($"refused {ServerRoutes.BusyStatusCode}", answers);
        // No guess has proved the name, so there is no code to sign in with.
        Assert.Equal("null", await guesser.Ask(nameof(IServerRequests.IssueCode)));

        // Joins keys and values of the stored names and of the owner's tokens, so that a secret
        // used as a key is found too. Only a part of the password is searched for.
        var kept = await sky.Server.Host.Do(world => string.Concat(world.Store.Children("platform-names").Concat(world.Store.Children($"tokens/{owner.UserId}")).Select(child => child.Key + child.Json)));
        Assert.DoesNotContain("sesame", kept);
        Assert.DoesNotContain(owner.Token, kept);
    }
}
