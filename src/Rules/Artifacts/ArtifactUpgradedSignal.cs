/*
 * Signal payload that hands receivers the artifact itself, so they needn't look it up.
 */
namespace Game.Artifacts;

public readonly record struct ArtifactUpgradedSignal(ArtifactInstanceData artifact);
