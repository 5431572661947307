using Infrastructure.Content;

namespace Game.Artifacts;

/// What concerns all sets.
[Table("artifacts/index.json")]
public sealed class ArtifactSetsIndex
{
    public IReadOnlyList<ArtifactSetData> anvilSetsWhitelist { get; init; } = [];
    public PerArtifactGroupIdData<ArtifactGroupData> artifactGroupDataPerId { get; init; } = new();
}

/// The key of its name.
public readonly record struct ArtifactGroupData(string groupNameTerm);
