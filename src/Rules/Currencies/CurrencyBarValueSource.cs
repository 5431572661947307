using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Currencies;

/// A value in the top bar: how to read it, when it changes, and its format. It is always read from its source.
public sealed record CurrencyBarValueSource(Func<long> Value, Func<string> Icon, CurrencyBarValueSource.Watcher Watch)
{
    /// Calls `onChanged` whenever the value that the currency bar displays changes, until the subscriptions end. The parameter is true if the change should be
    /// animated.
    public delegate void Watcher(SubscriptionSet subscriptions, Action<bool> onChanged);

    /// Formats the displayed number, which may be an intermediate value of the animation.
    public Func<long, string> Format { get; init; } = shown => shown.ToGameString();

    /// Compares the displayed amount of the currency with its maximum, as for energy. Null for currencies without a maximum.
    public Func<AmountState>? State { get; init; }

    /// The seconds until the player automatically gets more of this currency. Null if he only gets it in other ways.
    public Func<long>? TimerSeconds { get; init; }
}
