using System.Threading.RateLimiting;
using Backend;
using Backend.Arenas;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Logging;
using Network;

namespace Server;

/// One game's connection.
sealed class Visit : IDisposable
{
    static readonly TimeSpan staysTrue = TimeSpan.FromMinutes(10);

    readonly WorldHost host;
    readonly Outbox outbox;
    readonly TokenBucketRateLimiter calls, looks;
    readonly Dictionary<int, Ear> ears = [];
    DateTime timeTold;

    public Visit(WorldHost host, Limits limits, string address, Outbox outbox)
    {
        (this.host, this.outbox, Address) = (host, outbox, address);
        Session = host.NewSession(limits.OfASession);
        (calls, looks) = (Limiter(limits.CallsPerSecond, limits.CallsAtOnce), Limiter(limits.CallsPerSecond, limits.Listeners + limits.CallsAtOnce));
        TellTime();

        static TokenBucketRateLimiter Limiter(int perSecond, int atOnce) => new(new()
        {
            TokensPerPeriod = perSecond,
            TokenLimit = atOnce,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            QueueLimit = 0,
        });
    }

    public string Address { get; }

    /// Only for the world's thread.
    public Session Session { get; }

    public void Ask<T>(int question, Func<Session, T> work, bool isCall = true)
    {
        if (IsTooMuch(isCall ? calls : looks)) outbox.Put(nameof(IAnswers.Refuse), 0, question, Doors.CodeOfBusy, "Too many questions");
        else host.Post(() => Answer(question, work));
    }

    /// Who has come in gets a token, which only this game ever hears.
    public void Admit(int question, Func<Session, CloudUser?> enter, bool isNew) => Ask(question, session =>
        enter(session) is { } user ? new Admission(user.UserId, session.Name, isNew ? session.IssueToken() : null) : null);

    public void Call(int question, string function, string parameters)
    {
        TellTime();
        if (IsTooMuch(calls)) outbox.Put(nameof(IAnswers.Refuse), 0, question, Doors.CodeOfBusy, "Too many questions");
        else host.Post(() => CallWhenFought(question, function, parameters));
    }

    public void Listen(int listener, DatabaseQuery query)
    {
        if (IsTooMuch(looks)) outbox.Put(nameof(IAnswers.Deny), 0, listener, Doors.CodeOfBusy, "Too many questions");
        else host.Post(() =>
        {
            ForgetNow(listener);
            var ear = ears[listener] = new();
            try
            {
                ear.Ending = Session.Listen(query, value => Tell(listener, ear, value.Json), denial => Deny(listener, denial));
                if (!ears.ContainsKey(listener)) ear.Ending.Dispose();
            }
            catch (CloudException denial) { Deny(listener, denial); }
        });
    }

    public void Forget(int listener) => host.Post(() => ForgetNow(listener));

    public void Dispose()
    {
        outbox.Close();
        calls.Dispose();
        looks.Dispose();
        host.Post(() =>
        {
            foreach (var listener in ears.Keys.ToList()) ForgetNow(listener);
        });
    }

    /// The game goes on from it by itself. But this machine's clock may have been put right.
    void TellTime()
    {
        if (host.Now is var now && now - timeTold < staysTrue) return;
        timeTold = now;
        outbox.Put(nameof(IAnswers.TellTime), 0, now.toTimestamp());
    }

    static bool IsTooMuch(TokenBucketRateLimiter limiter)
    {
        using var lease = limiter.AttemptAcquire();
        return !lease.IsAcquired;
    }

    /// Each question is answered, whatever becomes of the battles before it.
    void CallWhenFought(int question, string function, string parameters, OwedBattle? fought = null)
    {
        try
        {
            if (fought != null) Session.Settle(fought);
            if (Session.BattleBefore(function) is { } battle)
            {
                host.Fight(battle, () => CallWhenFought(question, function, parameters, battle));
                return;
            }
        }
        catch (Exception e) { VududuzLogger.LogReportedException(e, function); }
        Answer(question, session => session.Call(function, parameters));
    }

    void Answer<T>(int question, Func<Session, T> work)
    {
        try
        {
            var answer = work(Session);
            outbox.Put(nameof(IAnswers.Answer), answer is string text ? text.Length : 0, question, answer);
        }
        catch (CloudException e) { outbox.Put(nameof(IAnswers.Refuse), e.Message.Length, question, e.Code, e.Message); }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(Answer));
            outbox.Put(nameof(IAnswers.Refuse), 0, question, CloudException.Unavailable, "The server has failed");
        }
    }

    void Tell(int listener, Ear ear, string? json)
    {
        if (ear.HasHeard && host.ChangeBetween(ear.Last, json) is { } change) outbox.Put(nameof(IAnswers.Change), change.Length, listener, change);
        else outbox.Put(nameof(IAnswers.Tell), json?.Length ?? 0, listener, json);
        (ear.Last, ear.HasHeard) = (json, true);
    }

    void Deny(int listener, CloudException denial)
    {
        ears.Remove(listener);
        outbox.Put(nameof(IAnswers.Deny), denial.Message.Length, listener, denial.Code, denial.Message);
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
