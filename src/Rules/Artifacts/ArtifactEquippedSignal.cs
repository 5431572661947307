namespace Game.Artifacts;

/// The player has put it on a hero.
public readonly record struct ArtifactEquippedSignal(ArtifactInstanceData Artifact);
