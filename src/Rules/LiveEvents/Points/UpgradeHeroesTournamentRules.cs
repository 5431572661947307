/*
 * Scores four kinds of hero upgrades: levels, ranks, ability scrolls and ascensions. PointsOf
 * chooses the calculation by the type of the payload, and each calculation reads its own table,
 * filled from JSON. Ranks and ascension levels count from 1, which At converts to list positions.
 * A missing table gives 0 points and a logged error, through At or ReportMissing. Explain builds
 * the help from the same tables and takes its first sections from TrainHeroesLiveEventRules.
 */
using Game.Characters;
using Game.Missions;
using Game.QuickGo;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Logging;
using static Game.Characters.ObjectRarity;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.UpgradeHeroesTournament, "upgrade_heroes_tournament", GoOptionType.LevelUpAltar, IsAnnounced = true)]
public sealed class UpgradeHeroesTournamentRules : LiveEventRules, IScoringRules<IUpgradeHeroesPayload>
{
    /// <summary>
    /// Follows icon 0, used for levels and ranks, and icons 1 to 3, used for scrolls.
    /// </summary>
    const int AscensionIcon = 4;

    public IReadOnlyList<int>? levelUpPoints { get; init; }
    public IReadOnlyList<int>? rankUpPoints { get; init; }
    /// <summary>
    /// The list for a rarity starts with ascension level 1. It may be null, which
    /// CalculatePointsFromAscension reports and Explain skips.
    /// </summary>
    public PerRarityData<IReadOnlyList<int>?>? ascensionPoints { get; init; }
    public PerRarityData<int>? scrollPoints { get; init; }

    /// <summary>
    /// A missing scrollPoints or ascensionPoints makes its comparison false, so the rules then
    /// count as incomplete instead of causing an exception.
    /// </summary>
    public override bool IsComplete
        => levelUpPoints.CoversAllRanks() && rankUpPoints.IsIncreasing() && scrollPoints?[Rare] > 0
            && ascensionPoints?.All(entry => entry.Value.CoversAllRanks()) == true;

    /// <summary>
    /// Three scrolls of a rarity worth 20 points give 60. An ascension counts once, for the level
    /// in the payload.
    /// </summary>
    public int PointsOf(IUpgradeHeroesPayload growth, LiveEvent liveEvent) => growth switch
    {
        LevelUpPayload levels => levels.Count * CalculatePointsFromLevelUp(liveEvent.Id, levels.Rank),
        RankUpPayload ranks => ranks.Reached.Sum(rank => CalculatePointsFromRankUp(liveEvent.Id, rank)),
        UpgradeAbilityPayload scrolls => scrolls.ScrollsCount * CalculatePointsFromScroll(liveEvent.Id, scrolls.Rarity),
        AscendPayload ascension => CalculatePointsFromAscension(liveEvent.Id, ascension.Rarity, ascension.AscensionLevel),
        _ => 0,
    };

    public int CalculatePointsFromLevelUp(string eventId, int rank) =>
        levelUpPoints.At(rank, $"UpgradeHeroesLiveEventRules: CalculatePointsFromLevelUp, got {rank - 1} check `{eventId}`");

    public int CalculatePointsFromRankUp(string eventId, int rank) =>
        rankUpPoints.At(rank, $"UpgradeHeroesLiveEventRules: CalculatePointsFromRankUp, got {rank - 1} check `{eventId}`");

    public int CalculatePointsFromAscension(string eventId, ObjectRarity rarity, int ascensionLevel)
    {
        if (ascensionPoints is null) return ReportMissing("CalculatePointsFromAscension: ascensionPoints is null", eventId);
        if (ascensionPoints[rarity] is not { } points) return ReportMissing("CalculatePointsFromAscension: pointsByRank is null", eventId);
        return points.At(ascensionLevel, $"UpgradeHeroesLiveEventRules: CalculatePointsFromAscension, got {ascensionLevel - 1} check `{eventId}`");
    }

    /// The points that the event gives for one scroll that is used to upgrade a hero's ability.
    public int CalculatePointsFromScroll(string eventId, ObjectRarity rarity) =>
        scrollPoints is null ? ReportMissing("CalculatePointsFromScroll: scrollPoints is null", eventId) : scrollPoints[rarity];

    protected override IEnumerable<RulesHelpSectionData> Explain()
    {
        foreach (var section in TrainHeroesLiveEventRules.Growth(levelUpPoints, rankUpPoints)) yield return section;
        foreach (var (rarity, points) in ascensionPoints ?? [])
            if (points != null)
                yield return new(GameConsts.LiveEvents.AscendPointsByRank(rarity),
                    RulesUtils.CreateAggregatedRows(points, AscensionIcon, GameConsts.LiveEvents.AscensionLevel));
        // Scroll reads scrollPoints without a null check of its own, so it may only be called
        // after this condition. The three rows appear even if their points are 0.
        if (scrollPoints != null) yield return new(GameConsts.LiveEvents.PointsBySkills, [Scroll(1, Rare), Scroll(2, Epic), Scroll(3, Legendary)]);
    }

    /// <summary>
    /// Returns 0 so that callers can log the problem and give no points in a single expression.
    /// </summary>
    static int ReportMissing(string what, string eventId)
    {
        VududuzLogger.LogReportedErrorOnce($"UpgradeHeroesLiveEventRules: {what}, check event `{eventId}`", $"UpgradeHeroesTournamentRules_{eventId}");
        return 0;
    }

    RuleHelpRowData Scroll(int icon, ObjectRarity rarity) => new(icon, GameConsts.LiveEvents.ScrollRarity(rarity), scrollPoints![rarity]);
}
