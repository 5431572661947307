using Infrastructure.Values;

namespace Infrastructure.Clocks;

/// The game's clock, for code that gets none by injection.
public static class GameClock
{
    static readonly OverridableValue<ITimeProvider> clocks = new(new LocalTimeProvider());

    public static ITimeProvider Current => clocks.Current;

    /// Uses another clock until the returned scope is disposed, for tests.
    public static OverridableValue<ITimeProvider>.Scope Replace(ITimeProvider clock) => clocks.Replace(clock);
}
