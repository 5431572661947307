using Game.Characters;
using Game.Rewards;
using Game.StaticData;

namespace Game.Artifacts;

public static class ArtifactUtils
{
    /// Finds an artifact that the character wears. Works for copies of characters in battles, which have no storage of their own. Null if the artifact is
    /// unknown.
    public static ArtifactInstanceData? GetWornArtifact(this IPlayerArtifactsManager artifacts, ICharacter character, int serialId) =>
        character.Player?.data.artifacts.GetValueOrDefault(serialId) ?? artifacts.GetArtifact(serialId, character.Player);

    /// Adds the complete sets that the character wears, and how many times each. Sets of a single piece aren't listed.
    public static void GetArtifactSets(
        ICharacter character, IArtifactDataProvider sets, IPlayerArtifactsManager artifacts, bool isForDisplay, List<(int SetId, int Count)> completeSets)
    {
        completeSets.Clear();
        for (var i = 0; i < character.EquippedArtifacts.Count; i++)
        {
            if (artifacts.GetWornArtifact(character, character.EquippedArtifacts[i]) is not { artifactSetId: var setId }) continue;
            var index = 0;
            while (index < completeSets.Count && completeSets[index].SetId != setId) index++;
            if (index == completeSets.Count) completeSets.Add((setId, 0));
            completeSets[index] = (setId, completeSets[index].Count + 1);
        }
        for (var i = completeSets.Count - 1; i >= 0; i--)
        {
            var (setId, pieces) = completeSets[i];
            if (sets.GetSetData(setId) is { PieceCount: var needed } && needed >= (isForDisplay ? 2 : 1) && pieces >= needed)
                completeSets[i] = (setId, pieces / needed);
            else completeSets.RemoveAt(i);
        }
    }

    public static bool IsLocked(ArtifactSlotLockData lockData, ICharacter character) => lockData.Level > lockData.Type switch
    {
        ArtifactSlotLockData.LockType.Rank => character.Rank,
        ArtifactSlotLockData.LockType.Ascension => character.AscensionLevel,
        _ => throw new ArgumentOutOfRangeException(nameof(lockData), lockData.Type, null),
    };

    /// The selling price. Depends only on the artifact's original stats, not on level or glyphs.
    public static int ArtifactSellValue(ArtifactInstanceData artifact) =>
        ArtifactSellValue(artifact.artifactSetId, artifact.rank, artifact.ExtraSubModifiers, artifact.artifactType);

    public static int ArtifactSellValue(int setId, int rank, int extraModifiers, ArtifactType artifactType)
    {
        var data = DataLoader.GameEconomyData.artifactsData;
        var perRarity = DataLoader.GetArtifactSetDataById(setId) is { } set ? data.sellMultiplierPerRarity[set.Rarity] : 1;
        var value = perRarity * data.sellValuePerRank.TryGetAtIndex(rank - 1) * data.sellMultiplierPerType[artifactType]
            + data.sellValuePerExtraModifiers.TryGetAtIndex(extraModifiers);
        return (int)MathF.Round(value);
    }

    public static int ArtifactsSellValue(IEnumerable<ArtifactInstanceData> artifacts) => artifacts.Sum(ArtifactSellValue);

    /// The lowest and highest rank and number of additional sub-stats that the artifacts of these rewards can have. Expects random artifacts: those whose
    /// values are already determined don't count for the highest values.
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
