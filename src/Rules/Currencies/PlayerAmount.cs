using Infrastructure.Formatting;
using Infrastructure.Signals;

namespace Game.Currencies;

/// A number of the player: where it comes from, when it changes and how it is written. It is always read anew.
public sealed record PlayerAmount(Func<long> Value, Func<string> Icon, PlayerAmount.Watcher Watch)
{
    /// Calls back at every change, for as long as the listening lasts: with true where the number should count its way there.
    public delegate void Watcher(Listening listening, Action<bool> changed);

    /// Gets the number that is shown, which may still be on its way.
    public Func<long, string> Format { get; init; } = shown => shown.ToGameString();

    /// Only where there is a cap.
    public Func<AmountState>? State { get; init; }

    /// Until more comes by itself.
    public Func<long>? TimerSeconds { get; init; }
}
