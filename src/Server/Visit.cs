using Backend;
using Backend.Arenas;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Network;

namespace Server;

/// The connection of a client. Its requests are processed one after another, and ignored when the connection is closed.
sealed class Visit : IDisposable
{
    static readonly TimeSpan staysTrue = TimeSpan.FromMinutes(10);

    readonly WorldHost host;
    readonly LoginThrottle gate;
    readonly Outbox outbox;
    readonly CancellationToken closed;
    readonly Session session;
    readonly Dictionary<int, Ear> ears = [];
    ClientQuota? user;
    DateTime timeTold;

    public Visit(WorldHost host, Limits limits, LoginThrottle gate, ClientQuota address, Outbox outbox, CancellationToken closed)
    {
        (this.host, this.gate, Address, this.outbox, this.closed) = (host, gate, address, outbox, closed);
        session = host.NewSession(limits, address);
        TellTime();
    }

    public ClientQuota Address { get; }
    public string? UserId { get; private set; }
    public long LastAsked { get; private set; } = TimeProvider.System.GetTimestamp();

    /// The user's quota, or that of the address before the login.
    ClientQuota Guest => user ?? Address;

    public Task Ask<T>(int question, Func<Session, T> work) => Ask(Guest.Calls, () => Answer(question, work));

    /// Answers a simple read request. These have a higher limit, since the game sends many of them after reconnecting.
    public Task Look<T>(int question, Func<Session, T> work) => Ask(Guest.Looks, () => Answer(question, work));

    /// Handles requests that change the login. If `isNew`, the response contains a new token.
    public Task Admit(int question, Func<Session, CloudUser?> enter, bool isNew) => Ask(question, session =>
        enter(session) is { } known ? new SignInResponse(known.UserId, session.Name, isNew ? session.IssueToken() : null) : null);

    /// Executes work in the server's world. Does nothing if the connection was closed meanwhile.
    public Task<T?> Do<T>(Func<Session, T> work) => host.Do(_ =>
    {
        if (closed.IsCancellationRequested) return default;
        var answer = work(session);
        NoteUser();
        return answer;
    }, Guest);

    /// Calls a server function and answers the request with the number `question`. If battles of other players must be simulated first, completes them one by
    /// one.
    public async Task Call(int question, string function, string parameters)
    {
        TellTime();
        if (!await MayAsk(Guest.Calls)) return;
        for (DeferredBattleSimulation? battle = null; (battle = await Do(_ => CallWhenFought(question, function, parameters, battle))) != null;)
            await host.Fight(battle, Guest);
    }

    public Task Listen(int listener, DatabaseQuery query) => Ask(Guest.Looks, () =>
    {
        ForgetNow(listener);
        var ear = ears[listener] = new();
        try
        {
            ear.Ending = session.Listen(query, value => Tell(listener, ear, value.Json), denial => Deny(listener, denial));
            if (!ears.ContainsKey(listener)) ear.Ending.Dispose();
        }
        catch (CloudException denial) { Deny(listener, denial); }
    });

    public Task Forget(int listener) => Do(() => ForgetNow(listener));

    public void CutOff() => outbox.Close();

    public void Dispose()
    {
        CutOff();
        Address.Disconnect(this);
        user?.Disconnect(this);
        host.Do(_ =>
        {
            foreach (var listener in ears.Keys.ToList()) ForgetNow(listener);
            return true;
        });
    }

    /// Sends the server's time to the client. Repeated regularly, since the server's clock can be corrected.
    void TellTime()
    {
        if (host.Now is var now && now - timeTold < staysTrue) return;
        timeTold = now;
        outbox.Put(Guest, nameof(IClientCallbacks.TellTime), 0, now.toTimestamp());
    }

    async Task Ask(TokenBucket allowance, Action work)
    {
        if (await MayAsk(allowance)) await Do(work);
    }

    /// Waits until the client has a token left, which also delays its following requests. False if the connection is closed meanwhile.
    async Task<bool> MayAsk(TokenBucket allowance)
    {
        LastAsked = TimeProvider.System.GetTimestamp();
        try { await allowance.TakeOne(closed); }
        catch (OperationCanceledException) { return false; }
        return true;
    }

    Task Do(Action work) => Do(_ =>
    {
        work();
        return true;
    });

    /// Returns the next battle to simulate. If there is none, answers the request and returns null. Errors in battles don't prevent the answer.
    DeferredBattleSimulation? CallWhenFought(int question, string function, string parameters, DeferredBattleSimulation? fought)
    {
        try
        {
            if (fought != null) session.Settle(fought);
            if (session.BattleBefore(function) is { } battle) return battle;
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, function); }
        Answer(question, session => session.Call(function, parameters));
        return null;
    }

    void NoteUser()
    {
        if (session.UserId == UserId) return;
        user?.Disconnect(this);
        UserId = session.UserId;
        user = UserId == null ? null : gate.QuotaOfUser(UserId);
        user?.Connect(this);
    }

    void Answer<T>(int question, Func<Session, T> work)
    {
        try
        {
            var answer = work(session);
            outbox.Put(Guest, nameof(IClientCallbacks.Answer), answer is string text ? text.Length : 0, question, answer);
        }
        catch (CloudException e) { outbox.Put(Guest, nameof(IClientCallbacks.Refuse), e.Message.Length, question, e.Code, e.Message); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(Answer));
            outbox.Put(Guest, nameof(IClientCallbacks.Refuse), 0, question, CloudException.Unavailable, "The server has failed");
        }
    }

    void Tell(int listener, Ear ear, string? json)
    {
        if (ear.HasHeard && host.ChangeBetween(ear.Last, json) is { } change)
            outbox.Put(Guest, nameof(IClientCallbacks.Change), change.Length, listener, change);
        else outbox.Put(Guest, nameof(IClientCallbacks.Tell), json?.Length ?? 0, listener, json);
        (ear.Last, ear.HasHeard) = (json, true);
    }

    void Deny(int listener, CloudException denial)
    {
        ears.Remove(listener);
        outbox.Put(Guest, nameof(IClientCallbacks.Deny), denial.Message.Length, listener, denial.Code, denial.Message);
    }

    void ForgetNow(int listener)
    {
        if (ears.Remove(listener, out var ear)) ear.Ending?.Dispose();
    }

    sealed class Ear
    {
        public IDisposable? Ending { get; set; }
        public string? Last { get; set; }
        public bool HasHeard { get; set; }
    }
}
