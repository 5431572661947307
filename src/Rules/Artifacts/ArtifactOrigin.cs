namespace Game.Artifacts;

/// Where the artifacts of a set are found.
public enum ArtifactOrigin { Campaign, Dungeons, Forge, Island, GuildBoss }
