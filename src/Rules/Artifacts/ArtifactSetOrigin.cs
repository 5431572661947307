namespace Game.Artifacts;

/// Where the artifacts of a set can be found.
public enum ArtifactSetOrigin { Campaign, Dungeons, Forge, Island, GuildBoss }
