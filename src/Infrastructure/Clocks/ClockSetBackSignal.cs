namespace Infrastructure.Clocks;

/// Fired when the clock was set back. Whatever began or ended by the wrong time should be checked again.
public readonly record struct ClockSetBackSignal;
