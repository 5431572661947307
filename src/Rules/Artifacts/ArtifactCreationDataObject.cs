/*
 * Holds the primary and sub modifiers that each artifact type may have. Both lists start empty, so
 * an entry without them offers no stats.
 */
using Infrastructure.Content;

namespace Game.Artifacts;

/// The stats that each artifact type can have.
[Table("artifacts/creation.json")]
public sealed class ArtifactCreationDataObject
{
    public PerArtifactTypeData<ArtifactCreationData> dataPerArtifactType { get; init; } = new();
}

public sealed record ArtifactCreationData
{
    public IReadOnlyList<ArtifactModifier> possiblePrimaryModifiers { get; init; } = [];
    public IReadOnlyList<ArtifactModifier> possibleSubModifiers { get; init; } = [];
}
