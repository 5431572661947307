using Game.Artifacts;
using Game.Characters;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Chance;

namespace Game.Workshops.Forge;

/// Generates the artifacts of a forge job. The same seed always results in the same artifacts.
public sealed class ForgeArtifactGenerator(IPlayerArtifactsManager artifacts)
{
    /// Creates the artifacts of a forge job from its seed. Empty if there is no set of the selected rarity.
    public List<ArtifactInstanceData> GenerateArtifactsFromSeed(int seed, WorkshopConfig.ForgeLevelConfig level, IReadOnlyList<Weighted<int>> possibleSetIds)
    {
        using var randomScope = GameRandom.ScopedOverride(seed);
        Weighted<ObjectRarity>[] rarities = [.. level.CategoryProbabilityMap.Where(entry => entry.Value > 0)
            .Select(entry => new Weighted<ObjectRarity> { Value = entry.Key, Weight = entry.Value })];
        if (rarities.Length == 0 || level.RankWeights.Count == 0) return [];
        var rarity = rarities.PickByWeights()!.Value;
        Weighted<int>[] sets = [.. possibleSetIds.Where(set => DataLoader.GetArtifactSetDataById(set.Value)?.Rarity == rarity)];
        if (sets.Length == 0) return [];
        var setId = sets.PickByWeights()!.Value;

        List<ArtifactInstanceData> made = [];
        for (var piece = 0; piece < level.ArtifactCount; piece++)
        {
            var (rank, type) = (level.RankWeights.PickByWeights()!.Value, ArtifactTypeExtensions.GetRandomArtifactType());
            made.Add(artifacts.CreateNewArtifact(setId, type, rank,
                level.ExtraSubModifierWeights.Count == 0 ? 0 : level.ExtraSubModifierWeights.PickByWeights()!.Value));
        }
        return made;
    }

    /// The chances of each set, rank and number of additional attributes for an artifact that the forge produces at this level.
    public static ArtifactRewardMutationData OddsOf(WorkshopConfig.ForgeLevelConfig level, IReadOnlyList<Weighted<int>> possibleSetIds)
    {
        const double Whole = 1_000_000;
        var sets = possibleSetIds.Select(set => (set.Value, set.Weight, Rarity: DataLoader.GetArtifactSetDataById(set.Value)?.Rarity))
            .Where(set => set.Rarity is not null).ToList();
        return new()
        {
            possibleSetIds = [.. from set in sets
                                 let chance = level.CategoryProbabilityMap[set.Rarity!.Value] / (double)level.CategoryProbabilityMap.Sum(entry => entry.Value)
                                 where chance > 0
                                 select new Weighted<int> { Value = set.Value,
                                     Weight = (int)Math.Round(Whole * chance * set.Weight / sets.Where(other => other.Rarity == set.Rarity)
                                         .Sum(other => other.Weight)) }],
            possibleRanks = level.RankWeights,
            possibleTypes = [new() { Value = ArtifactType.RandomArtifact, Weight = 1 }],
            possibleExtraSubModifiers = level.ExtraSubModifierWeights,
        };
    }
}
