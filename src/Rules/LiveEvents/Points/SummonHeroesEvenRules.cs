using System.Text.Json.Serialization;
using Game.Missions;
using Game.QuickGo;
using Game.Summons;
using Game.Wording;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

public sealed record SummonHeroesEventRulesItem(SummonCurrency currency, int points);

[LiveEventKind(MissionType.SummonHeroesEvent, "summon_event", GoOptionType.SummonHeroes, ReportName = "Summon", IsAnnounced = true)]
public sealed class SummonHeroesEvenRules : LiveEventRules, IScoringRules<SummonData>
{
    public IReadOnlyList<SummonHeroesEventRulesItem>? info { get; init; }

    /// True if the rules belong to the event Deck of Fate, which gives coins for turning cards instead of points.
    [JsonIgnore] public bool IsDeck { get; set; }

    /// Only used in the event Deck of Fate: the number of icons for other actions that precede the icons for summons in the list of actions that give coins.
    [JsonIgnore] public int HelpSectionOffset { get; set; }

    public override bool IsComplete => SummonCurrencyInfo.All
        .Where(brew => brew is { IsDragon: false, ItemId: not 0 } && brew.Currency.CountsTowardSummonProgress())
        .All(brew => info?.Any(item => item.currency == brew.Currency && item.points > 0) == true);

    /// The points for a summon. Summons with dragon eggs only count in the event Deck of Fate.
    public int PointsOf(SummonData summon, LiveEvent liveEvent)
        => IsDeck || !summon.Currency.IsDragonSummonCurrency() ? CalculatePoints(liveEvent.Id, summon.Currency) : 0;

    public int CalculatePoints(string eventId, SummonCurrency currency)
    {
        if (info is null) return ReportMissing($"SummonHeroesEvenRules: CalculatePoints: info is null, check event `{eventId}`", eventId);
        foreach (var item in info)
            if (item.currency == currency) return item.points;
        return currency.IsExclusivelySeasonalDragonSummonCurrency()
            ? 0
            : ReportMissing($"SummonHeroesEvenRules: CalculatePoints: currency `{currency}` not found check event `{eventId}`", eventId);
    }

    protected override IEnumerable<RulesHelpSectionData> Explain() =>
        [.. Section(GameConsts.LiveEvents.PointsByBrew(IsDeck), Rows(areEggs: false)),
            .. Section(GameConsts.LiveEvents.PointsByEgg(IsDeck), Rows(areEggs: true))];

    static int ReportMissing(string message, string eventId)
    {
        VududuzLogger.LogReportedErrorOnce(message, $"SummonHeroesEvenRules_{eventId}");
        return 0;
    }

    List<RuleHelpRowData> Rows(bool areEggs) =>
    [
        .. from item in (info ?? []).Index()
           where item.Item.points != 0 && item.Item.currency.IsDragonSummonCurrency() == areEggs
           select new RuleHelpRowData(item.Index + HelpSectionOffset, GameConsts.LiveEvents.GetSummonCurrency(item.Item.currency), item.Item.points),
    ];
}
