using Backend;
using Backend.Users;
using Infrastructure.Cloud;
using Microsoft.AspNetCore.SignalR;
using Network;

namespace Server;

/// The door for questions. What somebody may see and do follows from who has signed in on this connection.
sealed class WorldHub(WorldHost host, Limits limits, Gatekeeper gate, IHubContext<WorldHub> games) : Hub, IQuestions
{
    const string Key = "visit";

    Visit Visit => (Visit)Context.Items[Key]!;

    public override Task OnConnectedAsync()
    {
        var address = Context.GetHttpContext()?.Connection.RemoteIpAddress?.ToString() ?? "";
        if (!gate.Enter(address))
        {
            Context.Abort();
            return Task.CompletedTask;
        }
        Context.Items[Key] = new Visit(host, limits, address, new(games.Clients.Client(Context.ConnectionId), Context.Abort, limits.UnreadBytes));
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Context.Items[Key] is Visit visit)
        {
            gate.Leave(visit.Address);
            visit.Dispose();
        }
        return Task.CompletedTask;
    }

    public void SignUp(int question)
    {
        var address = Visit.Address;                              // the hub itself is gone when its work is done
        Visit.Admit(question, session => session.UserId != null || gate.MaySignUp(address) ? session.SignInAnonymously() : throw Busy(), isNew: true);
    }

    public void Resume(int question, string userId, string token) => Visit.Admit(question, session => session.Resume(userId, token), isNew: false);

    public void SignIn(int question, CloudCredential credential)
    {
        var address = Visit.Address;
        Visit.Admit(question, session => MayEnter(session, credential, address) ? session.SignIn(credential) : throw Busy(), isNew: true);
    }

    public void FindOwner(int question, CloudCredential credential) => Visit.Ask(question, session => session.FindOwner(credential));

    public void Link(int question, CloudCredential credential) => Visit.Admit(question, session => session.Link(credential), isNew: false);

    public void Unlink(int question, string providerId) => Visit.Admit(question, session => session.Unlink(providerId), isNew: false);

    public void Reload(int question) => Visit.Admit(question, session => session.Reload(), isNew: false);

    public void SignOut(int question) => Tell(question, session => session.SignOut());

    public void EndToken(int question, string userId, string token) => Visit.Ask(question, session => session.EndToken(userId, token));

    public void DeleteAccount(int question) => Tell(question, session => session.DeleteAccount());

    public void IssueCode(int question) => Visit.Ask(question, session => session.IssueCode());

    /// The work on the password is done here, and not in the world.
    public async Task ProveName(int question, string name, string password)
    {
        var visit = Visit;
        name = name.Trim();
        var (isName, key) = (name.Length is > 0 and <= IPlatformAccount.LongestName, $"name {name.ToUpperInvariant()}");
        if (!isName || password.Length is < IPlatformAccount.ShortestPassword or > IPlatformAccount.LongestPassword || !gate.MayGuess(key, visit.Address))
        {
            visit.Ask(question, _ => isName ? throw Busy() : false);
            return;
        }
        gate.Note(wasRight: false, key, visit.Address);           // before the work, or many could guess at the same time
        var known = await host.Do(_ => visit.Session.PasswordOf(name));
        var hash = await Task.Run(() => PasswordHash.Of(password, known?.Salt));
        visit.Ask(question, session =>
        {
            var isRight = session.ProveName(name, hash);
            if (isRight) gate.Note(wasRight: true, key, visit.Address);
            return isRight;
        });
    }

    public void Call(int question, string function, string parameters) => Visit.Call(question, function, parameters);

    public void FetchRemoteValues(int question) => Visit.Ask(question, _ => host.RemoteValues);

    public void Read(int question, DatabaseQuery query) => Visit.Ask(question, session => session.Read(query).Json, isCall: false);

    public void Write(int question, string path, bool value) => Tell(question, session => session.Write(path, value));

    public void Listen(int listener, DatabaseQuery query) => Visit.Listen(listener, query);

    public void Forget(int listener) => Visit.Forget(listener);

    /// A name that nobody has yet signs somebody up, too.
    bool MayEnter(Session session, CloudCredential credential, string address) => session.HasOwner(credential) || gate.MaySignUp(address);

    void Tell(int question, Action<Session> work) => Visit.Ask(question, session =>
    {
        work(session);
        return true;
    });

    static CloudException Busy() => new(Doors.CodeOfBusy, "Please wait a little");
}
