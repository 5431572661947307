using Game.Players;

namespace Game.Artifacts;

/// An artifact came into the bag or left it; of several, the last. Only those that came have a source.
public readonly record struct ArtifactListChangedSignal(bool isAdded,
    ArtifactInstanceData artifactInstanceData, GameSource source = default, bool isBuyBack = false);
