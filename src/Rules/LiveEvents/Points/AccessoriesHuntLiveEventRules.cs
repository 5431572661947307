/*
 * Scores the accessories that a player finds, in the hunt event and in the tournaments of certain
 * dungeons. PointsOf decides whether a find counts, then CalculatePoints adds the points for type
 * and rank to those for extra sub modifiers, using helpers of ArtifactsEventOrTournamentRules.
 * Explain builds the help from the same tables, so a changed table alters both.
 */
using System.Text.Json.Serialization;
using Game.Artifacts;
using Game.Missions;
using Game.QuickGo;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.AccessoriesHuntEvent, "dragon_slayer_event", GoOptionType.OpenAccessoriesRovuvode)]
[LiveEventKind(MissionType.ValthoraxSlayerTournament, "valthorax_crypt_tournament")]
[LiveEventKind(MissionType.SkullrexSlayerTournament, "skullrex_crypt_tournament")]
[LiveEventKind(MissionType.AquarixSlayerTournament, "aquarix_crypt_tournament")]
[LiveEventKind(MissionType.EthereixSlayerTournament, "ethereix_crypt_tournament")]
public sealed class AccessoriesHuntLiveEventRules : LiveEventRules, IScoringRules<FoundArtifactData>
{
    public PerArtifactTypeData<IReadOnlyList<int>?>? typeToPointsByRank { get; init; }
    public IReadOnlyList<int>? extraPointsBySubstats { get; init; }

    /// True if the event is a Deck of Fate. It then gives coins for turning cards instead of points.
    [JsonIgnore] public bool IsDeck { get; set; }

    /// <summary>
    /// Without a table this compares null with true, so the rules are incomplete.
    /// </summary>
    public override bool IsComplete => ArtifactTypeExtensions.AllValidAccessoryValues.All(type => typeToPointsByRank?[type].CoversAllRanks() == true);

    /// <summary>
    /// The hunt event counts accessories from anywhere, a tournament those whose source lists it.
    /// Other finds give 0 before the tables are read, so they log no error.
    /// </summary>
    public int PointsOf(FoundArtifactData found, LiveEvent liveEvent) =>
        found.IsAccessory && (liveEvent.MissionType == MissionType.AccessoriesHuntEvent || found.Tournaments.Contains(liveEvent.MissionType))
            ? CalculatePoints(liveEvent.Id, found.Artifact.rank, found.Artifact.artifactType, found.Artifact.ExtraSubModifiers) : 0;

    public int CalculatePoints(string eventId, int rank, ArtifactType type, int extraSubModifiers)
    {
        // A type without a list gives 0 in total: the return also skips the points for extra sub
        // modifiers.
        if (typeToPointsByRank?[type] is not { } points)
        {
            VududuzLogger.LogReportedErrorOnce($"No points defined for type {type} in {eventId}", $"{eventId}_{type}");
            return 0;
        }
        return ArtifactsEventOrTournamentRules.CalculatePointsForRank(eventId, rank, points)
            + ArtifactsEventOrTournamentRules.CalculatePointsForExtraSubStats(eventId, extraSubModifiers, extraPointsBySubstats);
    }

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        if (typeToPointsByRank is null) yield break;
        foreach (var (type, points) in typeToPointsByRank)
            if (points is { Count: > 0 }) yield return new(GameConsts.LiveEvents.ACCESSORIES_EVENT_HELP_TITLE(type, IsDeck), [.. Rows(points)], type);
        foreach (var section in ArtifactsEventOrTournamentRules.ExplainSubStats(extraPointsBySubstats, IsDeck)) yield return section;
    }

    /// Creates the rows that explain how many event points an accessory of each rank gives. Ranks without points are omitted, and so are those followed by
    /// one without points.
    static IEnumerable<RuleHelpRowData> Rows(IReadOnlyList<int> points)
    {
        var icon = 0;
        for (var i = 0; i < points.Count; i++)
        {
            // The icon is the index just after the last zero. For [0, 0, 5, 10], ranks 3 and 4
            // both get icon 2; for [5, 0, 10], rank 1 is dropped because a zero follows it. The
            // fallback -1 is not zero, so the last rank keeps its row.
            if (points[i] == 0) icon = i + 1;
            else if (points.TryGetAtIndexSilent(i + 1, -1) != 0) yield return new(icon, $"{GameConsts.LiveEvents.Rank} {i + 1}", points[i]);
        }
    }
}
