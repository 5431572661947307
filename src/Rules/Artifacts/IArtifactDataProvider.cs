using Game.Characters;

namespace Game.Artifacts;

/// What there is to know of artifacts before anybody has one.
public interface IArtifactDataProvider
{
    IReadOnlyList<ArtifactSetData> AllArtifactSets { get; }

    /// By the names of their factions.
    IReadOnlyList<ArtifactSetData> AllAccessorySets { get; }

    /// The sets that anvils make.
    IReadOnlyList<ArtifactSetData> AnvilSetsWhitelist { get; }

    /// Null for a number that no set of the game has.
    ArtifactSetData? GetSetData(int setId);

    ArtifactCreationData GetArtifactCreationData(ArtifactType type);

    /// The main stat.
    float GetPrimaryValue(ArtifactModifier modifier, int rank, int level);

    /// One roll of a sub-stat, before chance has its say.
    float GetSubValue(ArtifactModifier modifier, int rank);

    /// The plain one; -1 for a faction without accessories.
    int GetAccessorySetIdForCharacterFaction(CharacterFaction faction);

    /// Null for a set that belongs to no group.
    string? GetSetGroupName(int setId);
}
