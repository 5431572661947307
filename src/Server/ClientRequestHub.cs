/*
 * Turns SignalR calls into work on the Visit of their connection. SignalR makes a new hub object
 * for each call, so the Visit is kept in the connection's Context.Items: stored on connecting,
 * used by the calls in between and disposed on disconnecting. Quotas come from the shared
 * ClientThrottle, by address for sign-ups and password guesses, and by user id when other
 * connections must end. ProveName takes several steps, because the slow hashing happens between
 * two pieces of work for the session.
 */
using Backend;
using Backend.Users;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.SignalR;
using Network;

namespace Server;

/// Handles the requests of clients. Permissions depend on the user who is logged in on the connection.
sealed class ClientRequestHub(WorldHost host, Limits limits, ClientThrottle clientThrottle, IHubContext<ClientRequestHub> hubContext) : Hub, IServerRequests
{
    const string Key = "visit";

    /// Limits simultaneous password hashing, which needs much processor time.
    static readonly SemaphoreSlim hashing = new(2);

    /// <summary>
    /// Relies on OnConnectedAsync having stored the visit, which it does only for connections that
    /// the address's quota accepted.
    /// </summary>
    Visit Visit => (Visit)Context.Items[Key]!;

    public override Task OnConnectedAsync()
    {
        var addressQuota = clientThrottle.FromAddress(Context.GetHttpContext()?.Connection.RemoteIpAddress);
        var outbox = new Outbox(hubContext.Clients.Client(Context.ConnectionId), () => host.Saved, Context.Abort);
        var visit = new Visit(host, limits, clientThrottle, addressQuota, outbox, Context.ConnectionAborted);
        // Connect may cut off an idle connection of the same address to make room. A refused visit
        // is disposed here and not stored, so OnDisconnectedAsync finds nothing to dispose again.
        if (addressQuota.Connect(visit)) Context.Items[Key] = visit;
        else visit.Dispose();
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Context.Items.TryGetValue(Key, out var visit)) ((Visit)visit!).Dispose();
        return Task.CompletedTask;
    }

    /// <summary>
    /// The user is checked first, so a session that already has one takes nothing from the
    /// address's sign-up allowance.
    /// </summary>
    public Task SignUp(int requestId) =>
        Visit.Admit(requestId, session => session.UserId != null || Visit.Address.SignUps.TryTakeOne() ? session.SignInAnonymously() : throw Busy(),
            isNew: true);

    public Task Resume(int requestId, string userId, RedactedText token) => Visit.Admit(requestId, session => session.Resume(userId, token.Text), isNew: false);

    /// Signs a user in. Creates a new account if the credential is unknown.
    public Task SignIn(int requestId, CloudCredential credential) =>
        Visit.Admit(requestId, session => session.HasOwner(credential) || Visit.Address.SignUps.TryTakeOne() ? session.SignIn(credential) : throw Busy(),
            isNew: true);

    public Task FindOwner(int requestId, CloudCredential credential) => Visit.Ask(requestId, session => session.FindOwner(credential));

    public Task Link(int requestId, CloudCredential credential) => Visit.Admit(requestId, session =>
    {
        var user = session.Link(credential);
        // Runs after Link has succeeded; if that throws, the user's other connections stay open.
        clientThrottle.QuotaOfUser(user.UserId).DisconnectAllBut(Visit);
        return user;
    }, isNew: true);

    public Task Unlink(int requestId, string providerId) => Visit.Admit(requestId, session => session.Unlink(providerId), isNew: false);

    public Task Reload(int requestId) => Visit.Admit(requestId, session => session.Reload(), isNew: false);

    public Task SignOut(int requestId) => Run(requestId, session => session.SignOut());

    public Task EndToken(int requestId, string userId, RedactedText token) => Visit.Ask(requestId, session => session.EndToken(userId, token.Text));

    public Task DeleteAccount(int requestId) => Run(requestId, session => session.DeleteAccount());

    public Task HasName(int requestId, string userId) => Visit.Ask(requestId, session => session.HasName(userId));

    public Task IssueCode(int requestId) => Visit.Ask(requestId, session => session.IssueCode());

    /// Checks a user's name and password. The password is hashed here and not on the thread of the server's world, which would be blocked meanwhile.
    public async Task ProveName(int requestId, string name, RedactedText password)
    {
        // Trimmed before the length check and the guess count, so that added spaces don't start a
        // new count for the same name.
        name = name.Trim();
        var isName = name.Length is > 0 and <= IPlayerAccount.MaxNameLength
            && password.Text.Length is >= IPlayerAccount.MinPasswordLength and <= IPlayerAccount.MaxPasswordLength;
        // Malformed input is sorted out first and uses up no guess. TryGuess lets three wrong
        // attempts pass without delay, then asks for a wait of 1 second before the fourth, 2
        // before the fifth, 4 before the sixth, up to 15 minutes.
        if (!isName || !clientThrottle.TryGuess(name, Visit.Address))
        {
            await Visit.Ask(requestId, _ => isName ? throw Busy() : false);
            return;
        }
        // Hashing needs the stored salt. Without a stored password the salt is null, and the hash
        // is computed all the same.
        var known = await Visit.Do(session => session.PasswordOf(name));
        await hashing.WaitAsync();
        PasswordHash hash;
        // The finally block gives the place back even if hashing fails; otherwise two failures
        // would block all later password checks.
        try { hash = await Task.Run(() => PasswordHash.Of(password.Text, known?.Salt)); }
        finally { hashing.Release(); }
        await Visit.Ask(requestId, session =>
        {
            var isRight = session.ProveName(name, hash);
            if (isRight) clientThrottle.ResetGuesses(name, Visit.Address);
            return isRight;
        });
    }

    public Task Call(int requestId, string function, string parameters) => Visit.Call(requestId, function, parameters);

    public Task FetchRemoteValues(int requestId) => Visit.Ask(requestId, _ => host.RemoteValues);

    /// Answers a database query. Reading a single path is cheaper than other queries, so clients may do it more often.
    public Task Read(int requestId, DatabaseQuery query) =>
        query == new DatabaseQuery(query.Path)
            ? Visit.Read(requestId, session => session.Read(query).Json) : Visit.Ask(requestId, session => session.Read(query).Json);

    public Task Write(int requestId, string path, bool value) => Run(requestId, session => session.Write(path, value));

    public Task Listen(int listener, DatabaseQuery query) => Visit.Listen(listener, query);

    public Task Forget(int listener) => Visit.Forget(listener);

    /// <summary>
    /// Visit.Ask expects a result, so work without one answers true.
    /// </summary>
    Task Run(int requestId, Action<Session> work) => Visit.Ask(requestId, session =>
    {
        work(session);
        return true;
    });

    static CloudException Busy() => new(ServerRoutes.BusyStatusCode, "Please wait a little");
}
