namespace Game.StaticData.Economy;

public sealed record GameEconomyArtifactsData
{
    public int maxArtifactsInInventory { get; init; } = 300;

    /// Gold, by rank and by the number of extra attributes.
    public IReadOnlyList<int> sellValuePerRank { get; init; } = [100, 250, 600, 1400, 3200, 7000];
    public IReadOnlyList<int> sellValuePerExtraModifiers { get; init; } = [0, 200, 500, 1000, 2000];
}
