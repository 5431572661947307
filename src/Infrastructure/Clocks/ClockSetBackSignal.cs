namespace Infrastructure.Clocks;

/// It is earlier than it was: what has begun or ended by the wrong time is to be looked at again.
public readonly record struct ClockSetBackSignal;
