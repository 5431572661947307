/*
 * Gives points for the dragon food among the rewards of a dungeon victory, if the dungeon belongs
 * to the event's tournament. The points depend on the food's size, not its color, and are
 * multiplied by the amount: 3 items of a size worth 5 points give 15. Rewards of other kinds add
 * 0.
 */
using Game.Missions;
using Game.QuickGo;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Localization;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.BoarHuntersTournament, "boar_hunters_tournament", GoOptionType.OpenDragonFoodRovuvode)]
public sealed class BoarHuntersTournamentRules : LiveEventRules, IScoringRules<DungeonVictoryData>
{
    public PerDragonFoodSizeData<int>? pointsByFoodSize { get; init; }

    public override bool IsComplete => pointsByFoodSize?.All(entry => entry.Value > 0) == true;

    public int PointsOf(DungeonVictoryData dungeon, LiveEvent liveEvent) => !dungeon.Tournaments.Contains(liveEvent.MissionType)
        ? 0 : dungeon.Rewards.Sum(reward =>
        reward.IsDragonFood && ConsumableItemSystem.DragonFoodItemIdToColorAndSize(reward.itemId) is var (_, size) ? CalculatePoints(size) * reward.amount : 0);

    /// The points that the event gives when the player receives one item of dragon food.
    public int CalculatePoints(DragonFoodSize size) => pointsByFoodSize?[size] ?? 0;

    /// <summary>
    /// The icon index is the level less 1, so level 1 uses icon 0. Sizes without points are left
    /// out, which doesn't shift the icons of the others.
    /// </summary>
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
