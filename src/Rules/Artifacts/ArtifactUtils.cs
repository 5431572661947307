using Game.Characters;
using Game.Rewards;
using Game.StaticData;

namespace Game.Artifacts;

public static class ArtifactUtils
{
    /// An artifact from the character's list of what it wears. Copies of characters in a battle have no inventory of their own.
    public static ArtifactInstanceData? GetWornArtifact(this IPlayerArtifactsManager artifacts, ICharacter character, int serialId) =>
        character.Player?.data.artifacts.GetValueOrDefault(serialId) ?? artifacts.GetArtifact(serialId, character.Player);

    /// Fills the list with the sets that the character wears complete, and how many times. Those of a single piece aren't displayed.
    public static void GetArtifactSets(
        ICharacter character, IArtifactDataProvider sets, IPlayerArtifactsManager artifacts, bool isForDisplay, List<(int SetId, int Count)> completeSets)
    {
        completeSets.Clear();
        for (var i = 0; i < character.EquippedArtifacts.Count; i++)
        {
            if (artifacts.GetWornArtifact(character, character.EquippedArtifacts[i]) is not { artifactSetId: var setId }) continue;
            var place = 0;
            while (place < completeSets.Count && completeSets[place].SetId != setId) place++;
            if (place == completeSets.Count) completeSets.Add((setId, 0));
            completeSets[place] = (setId, completeSets[place].Count + 1);
        }
        for (var i = completeSets.Count - 1; i >= 0; i--)
        {
            var (setId, pieces) = completeSets[i];
            if (sets.GetSetData(setId) is { PieceCount: var needed } && needed >= (isForDisplay ? 2 : 1) && pieces >= needed) completeSets[i] = (setId, pieces / needed);
            else completeSets.RemoveAt(i);
        }
    }

    public static bool IsLocked(ArtifactSlotLockData lockData, ICharacter character) => lockData.Level > lockData.Type switch
    {
        ArtifactSlotLockData.LockType.Rank => character.Rank,
        ArtifactSlotLockData.LockType.Ascension => character.AscensionLevel,
        _ => throw new ArgumentOutOfRangeException(nameof(lockData), lockData.Type, null),
    };

    /// Neither levels nor glyphs raise it: only what the artifact was made with.
    public static int ArtifactSellValue(ArtifactInstanceData artifact) =>
        ArtifactSellValue(artifact.artifactSetId, artifact.rank, artifact.ExtraSubModifiers, artifact.artifactType);

    public static int ArtifactSellValue(int setId, int rank, int extraModifiers, ArtifactType artifactType)
    {
        var data = DataLoader.GameEconomyData.artifactsData;
        var perRarity = DataLoader.GetArtifactSetDataById(setId) is { } set ? data.sellMultiplierPerRarity[set.Rarity] : 1;
        var value = perRarity * data.sellValuePerRank.TryGetAtIndex(rank - 1) * data.sellMultiplierPerType[artifactType] + data.sellValuePerExtraModifiers.TryGetAtIndex(extraModifiers);
        return (int)MathF.Round(value);
    }

    public static int ArtifactsSellValue(IEnumerable<ArtifactInstanceData> artifacts) => artifacts.Sum(ArtifactSellValue);

    /// The highest values come only from rewards that give a range.
    public static (int MinRank, int MaxRank, int MinExtra, int MaxExtra) GetMinMaxArtifactValuesFromRewards(IReadOnlyList<PlayerReward> rewards)
    {
        var (minRank, maxRank, minExtra, maxExtra) = (int.MaxValue, int.MinValue, int.MaxValue, int.MinValue);
        foreach (var reward in rewards)
        {
            (minRank, minExtra) = (Math.Min(minRank, reward.amount), Math.Min(minExtra, reward.ArtifactExtraSubModifiers));
            (maxRank, maxExtra) = (Math.Max(maxRank, reward.maxAmount ?? maxRank), Math.Max(maxExtra, reward.maxVar1 ?? maxExtra));
        }
        return (minRank, maxRank, minExtra, maxExtra);
    }
}
