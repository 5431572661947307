namespace Game.Players.Seasons;

/// An event that starts this number of days after the start of its season.
public readonly record struct DelayedSeasonEvent<T>(int DelayDays, T Event);
