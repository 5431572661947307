using Game.Artifacts;
using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

public sealed record GameEconomyArtifactsData
{
    public int maxArtifactsInInventory { get; init; } = 1500;

    /// The maximum random deviation of an artifact's additional stat from its normal value, as a share of that value.
    public float subModifierRandomFactor { get; init; } = .2f;

    /// The gold for each upgrade of an artifact, by its current level and its rank. The base price of the first eight upgrades is half that of the later
    /// ones.
    public IReadOnlyList<IReadOnlyList<int>> upgradeValues { get; init; } =
        [.. Enumerable.Range(1, 16)
            .Select(level => (int[])[.. Enumerable.Range(1, 6).Select(rank => (level <= 8 ? 25 : 50) * level * (1 + level / 4) * rank * rank)])];

    public PerArtifactTypeData<ArtifactSlotLockData> slotLockLevels { get; init; } = new();
    public PerRarityData<float> sellMultiplierPerRarity { get; init; } = new();
    public PerArtifactTypeData<float> sellMultiplierPerType { get; init; } = new();

    /// The gold for selling an artifact, by its rank. It also depends on the number of additional attributes.
    public IReadOnlyList<int> sellValuePerRank { get; init; } = [50, 100, 250, 500, 1000, 2000];
    public IReadOnlyList<int> sellValuePerExtraModifiers { get; init; } = [0, 10, 20, 40, 80];
}
