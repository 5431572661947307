using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Currencies;

/// A number of the player: where it comes from, when it changes and how it is written. It is always read anew.
public sealed record CurrencyBarValue(Func<long> Value, Func<string> Icon, CurrencyBarValue.Watcher Watch)
{
    /// Calls back at every change until the listening ends. True means that the number should count its way to the new amount.
    public delegate void Watcher(SubscriptionSet listening, Action<bool> changed);

    /// Writes the shown number, which may still be counting its way to the new amount.
    public Func<long, string> Format { get; init; } = shown => shown.ToGameString();

    /// Null for an amount without a limit.
    public Func<AmountState>? State { get; init; }

    /// The seconds until more comes by itself. Null if it doesn't.
    public Func<long>? TimerSeconds { get; init; }
}
