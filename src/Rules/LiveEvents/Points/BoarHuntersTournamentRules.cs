using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Localization;

namespace Game.LiveEvents.Points;

public sealed class BoarHuntersTournamentRules : LiveEventRules
{
    public PerDragonFoodSizeData<int>? pointsByFoodSize { get; init; }

    /// Of one piece of food.
    public int CalculatePoints(DragonFoodSize size) => pointsByFoodSize?[size] ?? 0;

    protected override IEnumerable<RulesHelpSectionData> Explain() => pointsByFoodSize is null ? [] :
    [
        new("LiveEvents.BoarHunters.RuleTitle".Translate(),
        [
            .. from entry in pointsByFoodSize
               where entry.Value != 0
               let level = entry.Key.ToLevelNumber()
               select new RuleHelpRowData(level - 1, "LiveEvents.BoarHunters.RuleItem".Translate(("level", level)), entry.Value),
        ]),
    ];
}
