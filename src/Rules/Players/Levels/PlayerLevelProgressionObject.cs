namespace Game.Players.Levels;

/// The configuration of all player levels, in ascending order.
public sealed record PlayerLevelProgressionObject(IReadOnlyList<PlayerPerLevelConfig> configs);
