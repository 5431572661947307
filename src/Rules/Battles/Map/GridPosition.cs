namespace Game.Battles.Map;

/// A tile's position. X grows to the east, Y to the north.
public readonly record struct GridPosition(int X, int Y);
