using Game.Players;

namespace Game.Artifacts;

/// Fired when artifacts were added to or removed from the player's storage. If there were several, contains only the last one. `source` is the feature from
/// which the player got the artifact, and can be missing for removed ones.
public readonly record struct ArtifactListChangedSignal(bool isAdded,
    ArtifactInstanceData artifactInstanceData, GameSource source = default, bool isBuyBack = false);
