namespace Game.Battles.Map;

/// The position of a tile on a battle map. X grows to the east, Y to the north.
public readonly record struct GridPosition(int X, int Y);
