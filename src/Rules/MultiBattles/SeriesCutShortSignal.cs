namespace Game.MultiBattles;

/// Fired when the player can't pay for the next battle. A message then lists the rewards of the previous ones.
public readonly record struct SeriesCutShortSignal;
