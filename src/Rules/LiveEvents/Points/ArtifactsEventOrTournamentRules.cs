/*
 * Scores found artifacts by rarity, rank and extra sub modifiers, for the hunt event, dungeon
 * tournaments and a Deck of Fate. PointsOf filters the finds and CalculatePoints adds up the two
 * tables. The static helpers for ranks and sub modifiers also serve AccessoriesHuntLiveEventRules,
 * so a change to them affects both kinds of event. Explain shows the tables as help, with wording
 * that depends on IsDeck, which DeckEventRules sets when it receives these rules.
 */
using System.Text.Json.Serialization;
using Game.Characters;
using Game.Missions;
using Game.QuickGo;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.ArtifactHuntEvent, "artifact_hunt_event", GoOptionType.OpenArtifactsRovuvode)]
[LiveEventKind(MissionType.AvalsVolcanoTournament, "aval_volcano_tournament")]
[LiveEventKind(MissionType.AslesPeakTournament, "asle_peak_tournament")]
[LiveEventKind(MissionType.KaosClearanceTournament, "kao_clearance_tournament")]
public sealed class ArtifactsEventOrTournamentRules : LiveEventRules, IScoringRules<FoundArtifactData>
{
    public PerRarityData<IReadOnlyList<int>?>? rarityToPointsByRank { get; init; }
    /// <summary>
    /// The first entry is for one extra sub modifier, as the help rows number them from 1.
    /// </summary>
    public IReadOnlyList<int>? extraPointsBySubstats { get; init; }

    /// True for the event Deck of Fate, which gives coins for turning cards instead of points.
    [JsonIgnore] public bool IsDeck { get; set; }

    /// <summary>
    /// A rarity without a list must not occur in complete rules, because CalculatePoints would log
    /// an error and give 0 for it.
    /// </summary>
    public override bool IsComplete => rarityToPointsByRank?.All(entry => entry.Value.CoversAllRanks()) == true;

    /// The points for an artifact. A dungeon's tournament only counts artifacts from that dungeon, without accessories.
    public int PointsOf(FoundArtifactData found, LiveEvent liveEvent) =>
        IsDeck || liveEvent.MissionType == MissionType.ArtifactHuntEvent || !found.IsAccessory && found.Tournaments.Contains(liveEvent.MissionType)
            ? CalculatePoints(liveEvent.Id, found.Artifact.rank, found.Rarity, found.Artifact.ExtraSubModifiers) : 0;

    public int CalculatePoints(string liveEventId, int artifactRank, ObjectRarity artifactRarity, int extraSubModifiers)
    {
        // Returns before the extra points are added, so an artifact of a rarity without a list
        // gives 0 even if it has extra sub modifiers.
        if (rarityToPointsByRank?[artifactRarity] is not { } points)
        {
            VududuzLogger.LogReportedErrorOnce($"No points defined for rarity {artifactRarity} in {liveEventId}", $"{liveEventId}_{artifactRarity}");
            return 0;
        }
        return CalculatePointsForRank(liveEventId, artifactRank, points)
            + CalculatePointsForExtraSubStats(liveEventId, extraSubModifiers, extraPointsBySubstats);
    }

    /// <summary>
    /// No extra sub modifiers, or a missing or empty table, is a normal case that gives 0 without
    /// reading an entry. The message is for a count that the table doesn't cover.
    /// </summary>
    public static int CalculatePointsForExtraSubStats(string liveEventId, int extraSubModifiers, IReadOnlyList<int>? extraPointsBySubstats) =>
        extraSubModifiers < 1 || extraPointsBySubstats is not { Count: > 0 }
            ? 0
            : extraPointsBySubstats.At(extraSubModifiers, $"No points defined for extra sub modifiers {extraSubModifiers} in {liveEventId}");

    /// <summary>
    /// A rank below 1 counts as rank 1, so an artifact of rank 0 gives the same points as one of
    /// rank 1.
    /// </summary>
    internal static int CalculatePointsForRank(string eventId, int rank, IReadOnlyList<int> points) =>
        points.At(Math.Max(1, rank), $"No points defined for rank {Math.Max(1, rank)} in {eventId}");

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        List<(ObjectRarity Rarity, IReadOnlyList<int> Points)> rarities =
            [.. (rarityToPointsByRank ?? []).Where(entry => entry.Value != null).Select(entry => (entry.Key, entry.Value!))];
        // If the rarities share the same points, one general section replaces a section for each.
        // With [1, 2, 4] for two rarities the help shows one section; if one of them had [1, 2,
        // 5], it would show two. An empty list fails the pattern and adds no section in the else
        // branch.
        if (rarities is [var first, ..] && rarities.TrueForAll(entry => entry.Points.SequenceEqual(first.Points)))
            yield return new(GameConsts.LiveEvents.GENERIC_ARTIFACT_POINTS_BY_RANK(IsDeck), RulesUtils.CreateAggregatedRows(first.Points, iconIndex: 0));
        else
        {
            foreach (var (rarity, points) in rarities)
                yield return new(GameConsts.LiveEvents.RARITY_ARTIFACT_POINTS_BY_RANK(rarity, IsDeck), RulesUtils.CreateAggregatedRows(points, iconIndex: 0));
        }
        foreach (var section in ExplainSubStats(extraPointsBySubstats, IsDeck)) yield return section;
    }

    /// <summary>
    /// Turns [3, 7] into a row with amount 1 for 3 points and a row with amount 2 for 7 points.
    /// Without a table there is no section.
    /// </summary>
    internal static IEnumerable<RulesHelpSectionData> ExplainSubStats(IReadOnlyList<int>? points, bool isDeck) => points is null ? [] :
    [
        new((isDeck ? "LiveEvents.ArtifactsHuntSubStatsTitleCoins" : "LiveEvents.ArtifactsHuntSubStatsTitle").Translate(),
            [.. points.Index().Select(entry => new RuleHelpRowData(1, "LiveEvents.ArtifactsHuntSubstats".Translate(("amount", entry.Index + 1)), entry.Item))]),
    ];
}
