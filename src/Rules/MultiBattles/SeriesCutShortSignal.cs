namespace Game.MultiBattles;

/// Fired when a series of automatically repeated battles ends early, because the player can't pay for the next one. A message then lists the rewards of the
/// previous battles.
public readonly record struct SeriesCutShortSignal;
