using Infrastructure.Wiring;

namespace Infrastructure.Signals;

/// Base class of services that listen to signals from the start until their container is disposed.
public abstract class SignalListenerBase : IInitializable, IDisposable
{
    protected readonly SubscriptionSet listening = new();

    public abstract void Initialize();
    public void Dispose() => listening.End();
}
