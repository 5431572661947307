namespace Infrastructure.Signals;

/// All that somebody listens to, so that it can end at one stroke. After that it may begin again.
public sealed class Listening : IDisposable
{
    readonly List<Ear> ears = [];
    bool isOver;

    /// Disposing the result ends this one sooner.
    public IDisposable To<TSignal>(ISignalBus bus, Action<TSignal> listener) => To(bus, typeof(TSignal), listener);

    IDisposable To(ISignalBus bus, Type signal, Delegate listener) => To(() => bus.Subscribe(signal, listener), () => bus.TryUnsubscribe(signal, listener));

    /// For plain events: <c>To(() => hero.OnRankUp += Show, () => hero.OnRankUp -= Show)</c>.
    public IDisposable To(Action begin, Action end)
    {
        var ear = new Ear(ears, end);
        if (isOver) return ear;
        begin();
        ears.Add(ear);
        return ear;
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

    sealed class Ear(List<Ear> ears, Action end) : IDisposable
    {
        public void Dispose()
        {
            if (ears.Remove(this)) end();
        }
    }
}
