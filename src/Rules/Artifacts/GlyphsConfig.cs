using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.Artifacts;

/// The bonuses and costs of glyphs by rank. Values out of range are reported once and replaced by the nearest valid ones.
[Table("artifacts/glyphs.json")]
public sealed class GlyphsConfig
{
    public const int MIN_RANK = 1, MAX_RANK = 6, RANK_COUNT = 6;

    public IReadOnlyList<PerGlyphTypeRankRanges> valueRangePerGlyphType { get; init; } = ArtifactStatTables.GlyphRanges;
    public IReadOnlyList<GlyphRankCostData> costsPerRank { get; init; } = [];

    public GlyphRankValueRange GetValueRange(GlyphType type, int rank)
    {
        var index = ClampRankIndex(rank, $"GetValueRange({type})");
        if (valueRangePerGlyphType.FirstOrDefault(entry => entry.glyphType == type) is not { } found)
            VududuzLogger.LogReportedErrorOnce($"GlyphsConfig.GetValueRange: no entry for {type}.", $"GlyphsConfigMissingType_{type}");
        else if (index < found.rankRanges.Count) return found.rankRanges[index];
        else VududuzLogger.LogReportedErrorOnce($"GlyphsConfig.GetValueRange: missing rank ranges for {type} rank {rank}.",
            $"GlyphsConfigMissingRankRange_{type}");
        return default;
    }

    public GlyphRankCostData GetCost(int rank)
    {
        var index = ClampRankIndex(rank, "GetCost");
        if (index < costsPerRank.Count) return costsPerRank[index];
        VududuzLogger.LogReportedErrorOnce($"GlyphsConfig.GetCost: missing rank cost for rank {rank}.", $"GlyphsConfigMissingCost_{rank}");
        return default;
    }

    static int ClampRankIndex(int rank, string callerContext)
    {
        if (rank < MIN_RANK)
            VududuzLogger.LogReportedErrorOnce($"GlyphsConfig.{callerContext}: rank {rank} below MIN_RANK; clamping.",
                $"GlyphsConfigRankBelowMin_{callerContext}");
        if (rank > MAX_RANK)
            VududuzLogger.LogReportedErrorOnce($"GlyphsConfig.{callerContext}: rank {rank} above MAX_RANK; clamping.",
                $"GlyphsConfigRankAboveMax_{callerContext}");
        return Math.Clamp(rank, MIN_RANK, MAX_RANK) - 1;
    }
}

public sealed record PerGlyphTypeRankRanges(GlyphType glyphType, IReadOnlyList<GlyphRankValueRange> rankRanges);

/// The range of bonuses that a glyph can add to an artifact's stat: whole numbers, or shares of the stat in steps of 0.001.
public readonly record struct GlyphRankValueRange(float min, float max);

public readonly record struct GlyphRankCostData(int goldCost);
