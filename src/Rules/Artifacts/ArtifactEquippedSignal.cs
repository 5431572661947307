/*
 * Carries the artifact concerned to listeners, as an immutable value.
 */
namespace Game.Artifacts;

public readonly record struct ArtifactEquippedSignal(ArtifactInstanceData Artifact);
