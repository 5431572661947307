namespace Game.CloudSaves;

/// How another save stands to ours. Block: it is ahead, but a newer program wrote it.
public enum MetadataEquality { Newer, Older, Block, Equal }
