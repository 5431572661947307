namespace Game.Artifacts;

/// Fired when the player has equipped an artifact.
public readonly record struct ArtifactEquippedSignal(ArtifactInstanceData Artifact);
