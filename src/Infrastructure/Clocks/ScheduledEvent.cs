namespace Infrastructure.Clocks;

/// An action that runs at a set time.
public readonly record struct ScheduledEvent(DateTime fireAt, Action? action);
