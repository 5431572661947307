namespace Game.Players.Seasons;

/// An event that begins some days after its season.
public readonly record struct DelayedSeasonEvent<T>(int DelayDays, T Event);
