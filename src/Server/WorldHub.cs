/*
 * Receives the clients' calls over SignalR and hands them to the connection's Visit, which waits
 * for rate limits and runs work on the world's thread. A hub object lives only for one call, so
 * the Visit is kept in Context.Items from OnConnectedAsync until OnDisconnectedAsync. Answers
 * aren't return values: the Visit sends them through its Outbox with the number `question`, and a
 * CloudException thrown by the work becomes a refusal. ProveName alone takes several steps, as it
 * hashes outside the world's thread.
 */
using Backend;
using Backend.Users;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.SignalR;
using Network;

namespace Server;

/// Handles the requests of clients. Permissions depend on the user who is logged in on the connection.
sealed class WorldHub(WorldHost host, Limits limits, LoginThrottle gate, IHubContext<WorldHub> games) : Hub, IServerRequests
{
    const string Key = "visit";

    /// Limits simultaneous password hashing, which needs much processor time.
    static readonly SemaphoreSlim hashing = new(2);

    Visit Visit => (Visit)Context.Items[Key]!;

    public override Task OnConnectedAsync()
    {
        var address = gate.FromAddress(Context.GetHttpContext()?.Connection.RemoteIpAddress);
        // The outbox outlives this hub object, so it sends through `games` and not through the
        // hub's own Clients.
        var outbox = new Outbox(games.Clients.Client(Context.ConnectionId), () => host.Kept, Context.Abort);
        var visit = new Visit(host, limits, gate, address, outbox, Context.ConnectionAborted);
        // If the address accepts no further connection, the visit is disposed at once, which
        // closes its outbox, and is never stored.
        if (address.Connect(visit)) Context.Items[Key] = visit;
        else visit.Dispose();
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        // There is no visit here if the address refused the connection; that one has been disposed
        // already.
        if (Context.Items.TryGetValue(Key, out var visit)) ((Visit)visit!).Dispose();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Takes a sign-up token of the address only if nobody is signed in on this connection, because
    /// `||` stops at the first true condition.
    /// </summary>
    public Task SignUp(int question) =>
        Visit.Admit(question, session => session.UserId != null || Visit.Address.SignUps.TryTakeOne() ? session.SignInAnonymously() : throw Busy(),
            isNew: true);

    public Task Resume(int question, string userId, SecretText token) => Visit.Admit(question, session => session.Resume(userId, token.Text), isNew: false);

    /// Signs a user in. Creates a new account if the credential is unknown.
    public Task SignIn(int question, CloudCredential credential) =>
        Visit.Admit(question, session => session.HasOwner(credential) || Visit.Address.SignUps.TryTakeOne() ? session.SignIn(credential) : throw Busy(),
            isNew: true);

    public Task FindOwner(int question, CloudCredential credential) => Visit.Ask(question, session => session.FindOwner(credential));

    public Task Link(int question, CloudCredential credential) => Visit.Admit(question, session => session.Link(credential), isNew: false);

    public Task Unlink(int question, string providerId) => Visit.Admit(question, session => session.Unlink(providerId), isNew: false);

    public Task Reload(int question) => Visit.Admit(question, session => session.Reload(), isNew: false);

    /// <summary>
    /// Needs no Admit: after each piece of work the Visit compares the session's user with its own
    /// and changes the quota.
    /// </summary>
    public Task SignOut(int question) => Tell(question, session => session.SignOut());

    public Task EndToken(int question, string userId, SecretText token) => Visit.Ask(question, session => session.EndToken(userId, token.Text));

    public Task DeleteAccount(int question) => Tell(question, session => session.DeleteAccount());

    public Task HasName(int question, string userId) => Visit.Ask(question, session => session.HasName(userId));

    public Task IssueCode(int question) => Visit.Ask(question, session => session.IssueCode());

    /// Checks a user's name and password. The password is hashed here and not on the thread of the server's world, which would be blocked meanwhile.
    public async Task ProveName(int question, string name, SecretText password)
    {
        name = name.Trim();
        // The name is measured after trimming, the password as it was sent.
        var isName = name.Length is > 0 and <= IPlatformAccount.LongestName
            && password.Text.Length is >= IPlatformAccount.ShortestPassword and <= IPlatformAccount.LongestPassword;
        // The order matters: input of an impossible length doesn't count as a guess.
        if (!isName || !gate.TryGuess(name, Visit.Address))
        {
            // Impossible input is answered with false, too many guesses with a refusal. Both still
            // cost the client a call.
            await Visit.Ask(question, _ => isName ? throw Busy() : false);
            return;
        }
        // Null if the connection has closed meanwhile; the hash is then made without a known salt.
        var known = await Visit.Do(session => session.PasswordOf(name));
        await hashing.WaitAsync();
        PasswordHash hash;
        // The slot must be released even if hashing fails. Otherwise two failures would block all
        // later password checks.
        try { hash = await Task.Run(() => PasswordHash.Of(password.Text, known?.Salt)); }
        finally { hashing.Release(); }
        // Back on the world's thread, the finished hash is checked. Only a right one resets the
        // counted guesses.
        await Visit.Ask(question, session =>
        {
            var isRight = session.ProveName(name, hash);
            if (isRight) gate.ResetGuesses(name, Visit.Address);
            return isRight;
        });
    }

    public Task Call(int question, string function, string parameters) => Visit.Call(question, function, parameters);

    public Task FetchRemoteValues(int question) => Visit.Ask(question, _ => host.RemoteValues);

    /// Answers a database query. Reading a single path is cheaper than other queries, so it has a higher limit.
    public Task Read(int question, DatabaseQuery query) =>
        query == new DatabaseQuery(query.Path)
            ? Visit.Look(question, session => session.Read(query).Json) : Visit.Ask(question, session => session.Read(query).Json);

    public Task Write(int question, string path, bool value) => Tell(question, session => session.Write(path, value));

    /// <summary>
    /// The client chooses the number `listener`. Using one again replaces its former subscription.
    /// </summary>
    public Task Listen(int listener, DatabaseQuery query) => Visit.Listen(listener, query);

    /// <summary>
    /// Waits for no rate limit, unlike Listen.
    /// </summary>
    public Task Forget(int listener) => Visit.Forget(listener);

    /// <summary>
    /// For work without a result: the client gets true as confirmation, or a refusal if the work
    /// throws.
    /// </summary>
    Task Tell(int question, Action<Session> work) => Visit.Ask(question, session =>
    {
        work(session);
        return true;
    });

    /// <summary>
    /// Must be thrown inside work given to the Visit, since that is where it is turned into a
    /// refusal.
    /// </summary>
    static CloudException Busy() => new(ServerRoutes.BusyStatusCode, "Please wait a little");
}
