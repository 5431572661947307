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
    static readonly TimeSpan timeReportInterval = TimeSpan.FromMinutes(10);

    readonly WorldHost host;
    readonly ClientThrottle clientThrottle;
    readonly Outbox outbox;
    readonly CancellationToken closed;
    readonly Session session;
    readonly Dictionary<int, Ear> listeners = [];
    ClientQuota? quota;
    DateTime timeReported;

    public Visit(WorldHost host, Limits limits, ClientThrottle clientThrottle, ClientQuota addressQuota, Outbox outbox, CancellationToken closed)
    {
        (this.host, this.clientThrottle, Address, this.outbox, this.closed) = (host, clientThrottle, addressQuota, outbox, closed);
        session = host.NewSession(limits, addressQuota);
        SendTime();
    }

    public ClientQuota Address { get; }
    public string? UserId { get; private set; }
    public long LastAsked { get; private set; } = TimeProvider.System.GetTimestamp();

    /// The limits for the client's requests: those of the user, or those of the network address before the login.
    ClientQuota Quota => quota ?? Address;

    public Task Ask<T>(int requestId, Func<Session, T> work) => Ask(Quota.Calls, () => Answer(requestId, work));

    /// Answers a simple read request. These have a higher limit, since the game sends many of them after reconnecting.
    public Task Read<T>(int requestId, Func<Session, T> work) => Ask(Quota.Reads, () => Answer(requestId, work));

    /// Handles a request that changes who is signed in. `enter` makes the change and returns the user who is signed in afterwards, or null for none. If
    /// `isNew`, the response contains a new token.
    public Task Admit(int requestId, Func<Session, CloudUser?> enter, bool isNew) => Ask(requestId, session =>
        enter(session) is { } known ? new SignInResponse(known.UserId, session.Name, isNew ? session.IssueToken() : null) : null);

    /// Executes work for this client on the thread that owns the server's data, and returns its result. If the client's connection was closed meanwhile, does
    /// nothing and returns the default value.
    public Task<T?> Do<T>(Func<Session, T> work) => host.Do(_ =>
    {
        if (closed.IsCancellationRequested) return default;
        var answer = work(session);
        UpdateUser();
        return answer;
    }, Quota);

    /// Calls a server function and answers the request with the number `requestId`. If battles of other players must be simulated first, completes them one
    /// by one.
    public async Task Call(int requestId, string function, string parameters)
    {
        SendTime();
        if (!await MayAsk(Quota.Calls)) return;
        for (PendingBattleSimulation? battle = null; (battle = await Do(_ => CallAfterBattle(requestId, function, parameters, battle))) != null;)
            await host.Fight(battle, Quota);
    }

    public Task Listen(int listener, DatabaseQuery query) => Ask(Quota.Reads, () =>
    {
        ForgetNow(listener);
        var ear = listeners[listener] = new();
        try
        {
            ear.Subscription = session.Listen(query, value => SendValue(listener, ear, value.Json), error => Deny(listener, error));
            if (!listeners.ContainsKey(listener)) ear.Subscription.Dispose();
        }
        catch (CloudException error) { Deny(listener, error); }
    });

    public Task Forget(int listener) => Do(() => ForgetNow(listener));

    public void CutOff() => outbox.Close();

    public void Dispose()
    {
        CutOff();
        Address.Disconnect(this);
        quota?.Disconnect(this);
        host.Do(_ =>
        {
            foreach (var listener in listeners.Keys.ToList()) ForgetNow(listener);
            return true;
        });
    }

    /// Sends the server's time to the client. Repeated regularly, since the server's clock can be corrected.
    void SendTime()
    {
        if (host.Now is var now && now - timeReported < timeReportInterval) return;
        timeReported = now;
        outbox.Put(Quota, nameof(IClientCallbacks.TellTime), 0, now.toTimestamp());
    }

    async Task Ask(TokenBucket bucket, Action work)
    {
        if (await MayAsk(bucket)) await Do(work);
    }

    /// Waits until the client's rate limit allows another request, which also delays its following requests. False if the connection is closed meanwhile.
    async Task<bool> MayAsk(TokenBucket bucket)
    {
        LastAsked = TimeProvider.System.GetTimestamp();
        try { await bucket.TakeOne(closed); }
        catch (OperationCanceledException) { return false; }
        return true;
    }

    Task Do(Action work) => Do(_ =>
    {
        work();
        return true;
    });

    /// Takes over the result of the simulated battle `simulation`, if any, and returns the next battle to simulate. If there is none, answers the request and
    /// returns null. Errors in battles don't prevent the answer.
    PendingBattleSimulation? CallAfterBattle(int requestId, string function, string parameters, PendingBattleSimulation? simulation)
    {
        try
        {
            if (simulation != null) session.Settle(simulation);
            if (session.BattleBefore(function) is { } battle) return battle;
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, function); }
        Answer(requestId, session => session.Call(function, parameters));
        return null;
    }

    void UpdateUser()
    {
        if (session.UserId == UserId) return;
        quota?.Disconnect(this);
        UserId = session.UserId;
        quota = UserId == null ? null : clientThrottle.QuotaOfUser(UserId);
        quota?.Connect(this);
    }

    void Answer<T>(int requestId, Func<Session, T> work)
    {
        try
        {
            var answer = work(session);
            outbox.Put(Quota, nameof(IClientCallbacks.Answer), answer is string text ? text.Length : 0, requestId, answer);
        }
        catch (CloudException e) { outbox.Put(Quota, nameof(IClientCallbacks.Refuse), e.Message.Length, requestId, e.Code, e.Message); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(Answer));
            outbox.Put(Quota, nameof(IClientCallbacks.Refuse), 0, requestId, CloudException.Unavailable, "The server has failed");
        }
    }

    void SendValue(int listener, Ear ear, string? json)
    {
        if (ear.HasReceived && host.ChangeBetween(ear.LastValue, json) is { } change)
            outbox.Put(Quota, nameof(IClientCallbacks.Change), change.Length, listener, change);
        else outbox.Put(Quota, nameof(IClientCallbacks.Tell), json?.Length ?? 0, listener, json);
        (ear.LastValue, ear.HasReceived) = (json, true);
    }

    void Deny(int listener, CloudException error)
    {
        listeners.Remove(listener);
        outbox.Put(Quota, nameof(IClientCallbacks.Deny), error.Message.Length, listener, error.Code, error.Message);
    }

    void ForgetNow(int listener)
    {
        if (listeners.Remove(listener, out var ear)) ear.Subscription?.Dispose();
    }

    sealed class Ear
    {
        public IDisposable? Subscription { get; set; }
        public string? LastValue { get; set; }
        public bool HasReceived { get; set; }
    }
}
