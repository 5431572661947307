using Game.Characters;

namespace Game.Artifacts;

public interface IArtifactDataProvider
{
    IReadOnlyList<ArtifactSetData> AllArtifactSets { get; }

    /// All accessory sets, sorted by the name of their faction.
    IReadOnlyList<ArtifactSetData> AllAccessorySets { get; }

    /// The artifact sets to which the artifacts from an anvil can belong. An anvil is a reward that consists of random artifacts.
    IReadOnlyList<ArtifactSetData> AnvilSetsWhitelist { get; }

    /// The set with this id. Null if there is none.
    ArtifactSetData? GetSetData(int setId);

    ArtifactCreationData GetArtifactCreationData(ArtifactType type);

    /// The value of an artifact's main stat.
    float GetPrimaryValue(ArtifactModifier modifier, int rank, int level);

    /// The value of one roll of an artifact's sub-stat, before its random factor.
    float GetSubValue(ArtifactModifier modifier, int rank);

    /// The id of the first accessory set that belongs to the faction. -1 if there is none.
    int GetAccessorySetIdForCharacterFaction(CharacterFaction faction);

    /// The name of the group to which a set of accessories belongs. Each group has one set for every faction. Null if the set belongs to no group.
    string? GetSetGroupName(int setId);
}
