namespace Game.Players.Seasons;

/// An event that starts a number of days after its season.
public readonly record struct DelayedSeasonEvent<T>(int DelayDays, T Event);
