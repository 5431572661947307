/*
 * Scores recruited heroes by rarity, with one table for the class Valor and one for the others.
 * PointsOf passes rarity and class to CalculatePoints, which picks the table, and IsComplete runs
 * the same lookup on both. Explain turns these tables into the player's help.
 */
using System.Text.Json.Serialization;
using Game.Characters;
using Game.Missions;
using Game.QuickGo;
using Game.StaticData.Tables;
using Game.Wording;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.RecruitHeroesTournament, "recruit_tournament", GoOptionType.SummonHeroes, ReportName = "Recruit", IsAnnounced = true)]
public sealed class RecruitHeroesTournamentRules : LiveEventRules, IScoringRules<RecruitedHeroData>
{
    /// <summary>
    /// The names of both tables are also their JSON keys. RulesFactory neither renames keys nor
    /// ignores case, so a renamed property would stay null and give 0 points.
    /// </summary>
    public PerRarityData<int>? pointsByRarity { get; init; }
    public PerRarityData<int>? valorPointsByRarity { get; init; }

    /// The factor by which recruiting a hero of the class Valor gives more points in the event than other heroes of the same rarity. 1 if it isn't the same
    /// for all rarities.
    [JsonIgnore]
    public float ValorFactor => (pointsByRarity ?? []).Where(entry => entry.Value > 0)
        .Select(entry => (valorPointsByRarity?[entry.Key] ?? 0) / (float)entry.Value).Distinct().ToArray() is [var factor] ? factor : 1;

    public override bool IsComplete =>
        ObjectRarityExtension.OBJECT_RARITY_ORDER.All(rarity => CalculatePoints(rarity, isValor: false) > 0 && CalculatePoints(rarity, isValor: true) > 0);

    public int PointsOf(RecruitedHeroData hero, LiveEvent liveEvent) => CalculatePoints(hero.Rarity, hero.IsValor);

    public int CalculatePoints(ObjectRarity heroRarity, bool isValor) => (isValor ? valorPointsByRarity : pointsByRarity)?[heroRarity] ?? 0;

    protected override IEnumerable<RulesHelpSectionData> Explain() =>
        [new(GameConsts.LiveEvents.PointsByRarity, Rows(pointsByRarity)), new(GameConsts.LiveEvents.ValorHeroPointsByRarity, Rows(valorPointsByRarity))];

    /// <summary>
    /// The icon index is taken before entries with 0 points are dropped, so each rarity keeps its
    /// icon: points of 0, 5 and 10 give rows with icons 1 and 2.
    /// </summary>
    static List<RuleHelpRowData> Rows(PerRarityData<int>? points) =>
        [.. (points ?? []).Index().Where(row => row.Item.Value != 0)
            .Select(row => new RuleHelpRowData(row.Index, GameConsts.LiveEvents.FormatRarity(row.Item.Key), row.Item.Value))];
}
