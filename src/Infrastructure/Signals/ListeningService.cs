using Infrastructure.Wiring;

namespace Infrastructure.Signals;

/// Begins to listen when all services are bound, and ends with its container.
public abstract class ListeningService : IInitializable, IDisposable
{
    protected readonly Listening listening = new();

    public abstract void Initialize();
    public void Dispose() => listening.End();
}
