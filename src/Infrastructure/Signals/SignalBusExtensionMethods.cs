namespace Infrastructure.Signals;

public static class SignalBusExtensionMethods
{
    /// For signals that say it all with their name.
    public static void TryFireEmpty<T>(this ISignalBus signalBus) where T : new() => signalBus.TryFire(new T());
}
