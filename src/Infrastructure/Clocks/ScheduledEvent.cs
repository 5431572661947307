namespace Infrastructure.Clocks;

/// What runs as soon as the clock has reached a moment.
public readonly record struct ScheduledEvent(DateTime fireAt, Action? action);
