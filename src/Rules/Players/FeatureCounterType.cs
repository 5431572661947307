/*
 * Lists the features whose counters FeatureCountersService stores, as keys.
 */
namespace Game.Players;

public enum FeatureCounterType { ForgeArtifactCrafting }
