namespace Game.Stages;

/// An enemy that comes out of a portal during a battle. Turn is the turn in which it appears, SpawnId the id of its character definition.
public sealed record PortalSpawnInfo(int Turn, int SpawnId, int Level, int Rank, int AscensionLevel);
