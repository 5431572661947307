namespace Infrastructure.Clocks;

/// The present moment, the same for the whole game, in local time.
public interface ITimeProvider
{
    DateTime Now { get; }
    DateTime Today { get; }
}
