namespace Game.Players.Levels;

/// The first level first.
public sealed record PlayerLevelProgressionObject(IReadOnlyList<PlayerPerLevelConfig> configs);
