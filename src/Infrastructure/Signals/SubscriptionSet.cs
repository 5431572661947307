namespace Infrastructure.Signals;

/// A group of subscriptions that can be ended together. It can be used again afterwards.
public sealed class SubscriptionSet : IDisposable
{
    readonly List<SignalSubscription> subscriptions = [];
    bool isOver;

    /// Subscribes to a signal. Disposing the result ends only this subscription.
    public IDisposable To<TSignal>(ISignalBus bus, Action<TSignal> listener) => To(bus, typeof(TSignal), listener);

    IDisposable To(ISignalBus bus, Type signal, Delegate listener) => To(() => bus.Subscribe(signal, listener), () => bus.TryUnsubscribe(signal, listener));

    /// Subscribes to a C# event: <c>To(() => hero.OnRankUp += Show, () => hero.OnRankUp -= Show)</c>.
    public IDisposable To(Action begin, Action end)
    {
        var signalSubscription = new SignalSubscription(subscriptions, end);
        if (isOver) return signalSubscription;
        begin();
        subscriptions.Add(signalSubscription);
        return signalSubscription;
    }

    public void Dispose()
    {
        while (subscriptions.Count > 0) subscriptions[^1].Dispose();
    }

    /// Ends all subscriptions to events and signals in this set, and refuses later ones, for example from code that is still waiting for something.
    public void End()
    {
        isOver = true;
        Dispose();
    }

    sealed class SignalSubscription(List<SignalSubscription> subscriptions, Action end) : IDisposable
    {
        public void Dispose()
        {
            if (subscriptions.Remove(this)) end();
        }
    }
}
