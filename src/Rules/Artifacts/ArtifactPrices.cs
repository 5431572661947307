using Game.StaticData;

namespace Game.Artifacts;

public static class ArtifactPrices
{
    const int LEVELS_FOR_SUB_MOD_UPGRADE = 4;

    /// Neither levels nor glyphs raise it: only what the artifact was made with.
    public static int SellValue(ArtifactInstanceData artifact)
    {
        var data = DataLoader.GameEconomyData.artifactsData;
        var extra = (artifact.subModifiers?.Count ?? 0) - artifact.level / LEVELS_FOR_SUB_MOD_UPGRADE;
        return data.sellValuePerRank.ElementAtOrDefault(artifact.rank - 1) + data.sellValuePerExtraModifiers.ElementAtOrDefault(extra);
    }
}
