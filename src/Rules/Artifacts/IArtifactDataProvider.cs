using Game.Characters;

namespace Game.Artifacts;

public interface IArtifactDataProvider
{
    IEnumerable<ArtifactSetData> AllArtifactSets => [];

    /// 0 for a faction without accessories.
    int GetAccessorySetIdForCharacterFaction(CharacterFaction faction) => AllArtifactSets.FirstOrDefault(set => set.Faction == faction)?.Id ?? 0;

    /// Null for a number that no set has.
    ArtifactSetData? GetSetData(int setId);

    /// The sets that anvils make.
    IReadOnlyList<ArtifactSetData> AnvilSetsWhitelist => [];

    /// Null for a set that belongs to no group.
    string? GetSetGroupName(int setId);
}
