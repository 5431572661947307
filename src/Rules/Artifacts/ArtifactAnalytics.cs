/*
 * Turns artifact events into analytics reports, through extension methods on the analytics
 * manager. Reports about one earned or upgraded artifact append the description that Parameters
 * builds, so both events describe an artifact with the same keys. Selling, buying back and glyph
 * attempts send only their own few values.
 */
using Game.Analytics;
using Game.Characters;
using Game.StaticData;
using Game.Wording;

namespace Game.Artifacts;

public static class ArtifactAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // Without sourceDetails, the source itself is sent as the details, so that key is null
        // only if both are.
        public void ReportArtifactEarned(ArtifactInstanceData artifact, string? source, string? sourceDetails) =>
            analytics.Report("ArtifactEarned", [("GameSource", source), ("SourceDetails", sourceDetails ?? source), .. Parameters(artifact)]);

        public void ReportArtifactSell(int count, int goldEarned) => analytics.Report("ArtifactSell", ("Amount", count), ("GoldEarned", goldEarned));
        public void ReportArtifactBuyBack(int count, int goldSpent) => analytics.Report("ArtifactBuyBack", ("Amount", count), ("GoldSpent", goldSpent));

        public void ReportArtifactUpgrade(ArtifactInstanceData artifact, int goldSpent) =>
            analytics.Report("ArtifactUpgrade", [("GoldSpent", goldSpent), ("Success", true), .. Parameters(artifact)]);

        public void ReportAttemptGlyphUpgrade(ArtifactType artifactType, GlyphType glyphType, int glyphRank) =>
            analytics.Report("AttemptGlyphUpgrade", ("ArtifactType", $"{artifactType}"), ("GlyphType", $"{glyphType}"), ("GlyphRank", glyphRank));
    }

    /// <summary>
    /// A set that can't be found gives null for its name and rarity, and a missing primary modifier
    /// gives "NA". SubStats is the number of sub-stats the artifact was created with, not of all
    /// its present rolls.
    /// </summary>
    static (string Key, object? Value)[] Parameters(ArtifactInstanceData artifact)
    {
        var set = DataLoader.GetArtifactSetDataById(artifact.artifactSetId);
        var stat = artifact.primaryModifier?.ModifierType.ToStatType();
        return
        [
            ("Set", set?.Name), ("Rarity", set == null ? null : $"{set.Rarity}"),
            ("Type", $"{artifact.artifactType}"), ("Rank", artifact.rank), ("Level", artifact.level),
            ("PrimaryStat", stat is { } known ? GameConsts.Characters.CharacterCard.StatToShortString(known, isForAnalytics: true) : "NA"),
            ("SubStats", artifact.ExtraSubModifiers),
        ];
    }
}
