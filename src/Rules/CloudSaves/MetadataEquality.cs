namespace Game.CloudSaves;

/// The result of comparing another save with the local one. Block: the other one is newer, but needs a newer version of the game.
public enum MetadataEquality { Newer, Older, Block, Equal }
