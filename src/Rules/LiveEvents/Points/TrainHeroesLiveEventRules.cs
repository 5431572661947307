/*
 * Scores the growth of heroes: levels gained, valued by the hero's rank, and ranks reached.
 * PointsOf turns a payload into lookups in two lists that start with rank 1, and At converts the
 * rank to a list position. Growth builds the help from such lists and also serves
 * UpgradeHeroesTournamentRules, so a change to it shows in both events.
 */
using Game.Missions;
using Game.QuickGo;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.TrainHeroesEvent, "train_event", GoOptionType.ShowHeroes, ReportName = "Train")]
public sealed class TrainHeroesLiveEventRules : LiveEventRules, IScoringRules<IUpgradeHeroesPayload>
{
    public IReadOnlyList<int>? levelUpByRank { get; init; }
    public IReadOnlyList<int>? rankUp { get; init; }

    public override bool IsComplete => levelUpByRank.CoversAllRanks() && rankUp.IsIncreasing();

    /// <summary>
    /// Three levels gained at rank 2 give 3 * levelUpByRank[1]. A rise from rank 2 to 4 reaches
    /// ranks 3 and 4, so it gives rankUp[2] + rankUp[3]. Other upgrades, such as ascensions, give
    /// 0.
    /// </summary>
    public int PointsOf(IUpgradeHeroesPayload growth, LiveEvent liveEvent) => growth switch
    {
        LevelUpPayload levels => levels.Count * CalculatePointsForLevelUp(liveEvent.Id, levels.Rank),
        RankUpPayload ranks => ranks.Reached.Sum(rank => CalculatePointsForRankUp(liveEvent.Id, rank)),
        _ => 0,
    };

    /// The points that the event gives for raising a hero of this rank by one level.
    public int CalculatePointsForLevelUp(string eventId, int rank) =>
        levelUpByRank.At(rank, $"TrainEventRules: CalculatePointsForLevelUp, got {rank - 1} check `{eventId}`");

    /// The event points that the player gets when a hero reaches this rank.
    public int CalculatePointsForRankUp(string eventId, int rank)
    {
        if (rank >= 1) return rankUp.At(rank, $"TrainEventRules: CalculatePointsForRankUp, got {rank - 1} check `{eventId}`");
        VududuzLogger.LogReportedErrorOnce($"TrainEventRules: CalculatePointsForRankUp: rank is less than 0 got {rank - 1}. Check {eventId}",
            $"TrainHeroesLiveEventRules_{eventId}");
        return 0;
    }

    protected override IEnumerable<RulesHelpSectionData> Explain() => Growth(levelUpByRank, rankUp);

    /// <summary>
    /// Points of 10, 10, 20, 20, 20, 30 become rows for ranks 1 - 2, 3 - 5 and 6. A null list
    /// yields no section.
    /// </summary>
    internal static IEnumerable<RulesHelpSectionData> Growth(IReadOnlyList<int>? levels, IReadOnlyList<int>? ranks) =>
    [
        .. Section(GameConsts.LiveEvents.LevelUpPointsByRank, RulesUtils.CreateAggregatedRows(levels ?? [], iconIndex: 0)),
        .. Section(GameConsts.LiveEvents.RankUpPointsByRank, RulesUtils.CreateAggregatedRows(ranks ?? [], iconIndex: 0)),
    ];
}
