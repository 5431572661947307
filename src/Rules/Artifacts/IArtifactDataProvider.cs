namespace Game.Artifacts;

public interface IArtifactDataProvider
{
    /// Null for a number that no set has.
    ArtifactSetData? GetSetData(int setId);

    /// The sets that anvils make.
    IReadOnlyList<ArtifactSetData> AnvilSetsWhitelist => [];

    /// Null for a set that belongs to no group.
    string? GetSetGroupName(int setId);
}
