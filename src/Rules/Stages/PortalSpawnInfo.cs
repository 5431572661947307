namespace Game.Stages;

/// One who will leave a portal.
public sealed record PortalSpawnInfo(int Turn, int SpawnId, int Level, int Rank, int AscensionLevel);
