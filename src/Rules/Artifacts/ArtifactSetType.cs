/*
 * Divides artifact types into two families, whose members ArtifactTypeExtensions defines as ranges
 * of ArtifactType.
 */
namespace Game.Artifacts;

public enum ArtifactSetType { Artifacts, Accessories }
