using Infrastructure.Wiring;

namespace Infrastructure.Signals;

/// Begins to listen when all services are bound, and ends with its container.
public abstract class SignalListenerService : IInitializable, IDisposable
{
    protected readonly SubscriptionSet listening = new();

    public abstract void Initialize();
    public void Dispose() => listening.End();
}
