namespace Game.MultiBattles;

/// The player can't pay the next battle: a letter tells what the others have brought.
public readonly record struct SeriesCutShortSignal;
