namespace Infrastructure.Signals;

public static class SignalBusExtensionMethods
{
    /// Fires a signal without data.
    public static void TryFireEmpty<T>(this ISignalBus signalBus) where T : new() => signalBus.TryFire(new T());
}
