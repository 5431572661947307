namespace Infrastructure.Signals;

/// All that somebody listens to, so that it can end at one stroke. After that it may begin again.
public sealed class SubscriptionSet : IDisposable
{
    readonly List<SignalSubscription> ears = [];
    bool isOver;

    /// Disposing the result ends this one sooner.
    public IDisposable To<TSignal>(ISignalBus bus, Action<TSignal> listener) => To(bus, typeof(TSignal), listener);

    IDisposable To(ISignalBus bus, Type signal, Delegate listener) => To(() => bus.Subscribe(signal, listener), () => bus.TryUnsubscribe(signal, listener));

    /// For plain events: <c>To(() => hero.OnRankUp += Show, () => hero.OnRankUp -= Show)</c>.
    public IDisposable To(Action begin, Action end)
    {
        var signalSubscription = new SignalSubscription(ears, end);
        if (isOver) return signalSubscription;
        begin();
        ears.Add(signalSubscription);
        return signalSubscription;
    }

    public void Dispose()
    {
        while (ears.Count > 0) ears[^1].Dispose();
    }

    /// For good: who waited for somebody until now, and would listen from then on, no longer does.
    public void End()
    {
        isOver = true;
        Dispose();
    }

    sealed class SignalSubscription(List<SignalSubscription> ears, Action end) : IDisposable
    {
        public void Dispose()
        {
            if (ears.Remove(this)) end();
        }
    }
}
