/*
 * Numbers the types so that each ArtifactSetType is one unbroken range, which
 * ArtifactTypeExtensions tests by comparison.
 */
namespace Game.Artifacts;

public enum ArtifactType
{
    /// <summary>
    /// Lies outside both ranges of IsOfSetType, and keeps Weapon at 0.
    /// </summary>
    RandomArtifact = -1,
    Weapon,
    Helmet,
    Shield,
    Gauntlets,
    Chestplate,
    Boots,
    Ring,
    Amulet,
    Banner,
}
