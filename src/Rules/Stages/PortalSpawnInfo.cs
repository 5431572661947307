namespace Game.Stages;

/// An enemy that comes out of a portal.
public sealed record PortalSpawnInfo(int Turn, int SpawnId, int Level, int Rank, int AscensionLevel);
