using Infrastructure.Values;

namespace Infrastructure.Clocks;

/// The game's clock for code that nobody hands one to.
public static class GameClock
{
    static readonly OverridableValue<ITimeProvider> clocks = new(new LocalTimeProvider());

    public static ITimeProvider Current => clocks.Current;

    /// A time of its own for a stretch of code, such as a test.
    public static OverridableValue<ITimeProvider>.Scope Replace(ITimeProvider clock) => clocks.Replace(clock);
}
