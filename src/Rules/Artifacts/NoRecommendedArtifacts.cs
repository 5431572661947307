/*
 * A manager for enemies' recommended artifacts that adds no behavior of its own.
 */
namespace Game.Artifacts;

public sealed class NoRecommendedArtifacts : IPveRecommendedArtifactsManager;
