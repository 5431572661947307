using Game.Players;

namespace Game.Artifacts;

/// Fired when artifacts were added to or removed from the storage. Contains the last of several. Only added ones have a source.
public readonly record struct ArtifactListChangedSignal(bool isAdded,
    ArtifactInstanceData artifactInstanceData, GameSource source = default, bool isBuyBack = false);
