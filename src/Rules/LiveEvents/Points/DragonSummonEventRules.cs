/*
 * Gives points for summoned dragons, counted in shards: PointsOf multiplies the shards of each
 * rarity by that rarity's points and adds the products. Complete dragons arrive already converted
 * to shards, so scoring needs no upgrade costs. Explain does need them, to show what a complete
 * dragon is worth, so DragonUpgradeCosts must be set before the help is built; otherwise those
 * rows show 0 points.
 */
using System.Text.Json.Serialization;
using Game.Characters;
using Game.Missions;
using Game.QuickGo;
using Game.StaticData.Economy;
using Game.StaticData.Tables;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

[LiveEventKind(MissionType.DragonSummonTournament, "dragon_summon_tournament", GoOptionType.OpenDragonSummon, IsAnnounced = true)]
public sealed class DragonSummonEventRules : LiveEventRules, IScoringRules<SummonedDragonsData>
{
    const int DragonIcons = 4;
    /// <summary>
    /// The position in this array is the icon offset, so its order must match the icons: Uncommon
    /// is 0 for shards and 4 for complete dragons, Legendary 3 and 7.
    /// </summary>
    static readonly ObjectRarity[] icons = [ObjectRarity.Uncommon, ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary];

    public PerRarityData<int>? pointsByRarity { get; init; }

    /// The table with the number of shards that a complete dragon counts as when points are given. Only used to explain the event's rules.
    [JsonIgnore] public DragonUpgradeCosts? DragonUpgradeCosts { get; set; }

    /// <summary>
    /// Common must have no points and the other rarities must have some, so points for Common also
    /// make the rules incomplete.
    /// </summary>
    public override bool IsComplete => pointsByRarity?.All(entry => entry.Value > 0 == (entry.Key != ObjectRarity.Common)) == true;

    public int PointsOf(SummonedDragonsData dragons, LiveEvent liveEvent)
        => dragons.Shards.Sum(shards => shards.Value * CalculatePoints(liveEvent.Id, shards.Key));

    /// The points for summoning one shard of a dragon with this rarity.
    public int CalculatePoints(string eventId, ObjectRarity rarity)
    {
        // A missing table fails this pattern just as an entry of 0 does; both are logged below and
        // give 0.
        if (pointsByRarity?[rarity] is > 0 and var points) return points;
        VududuzLogger.LogReportedErrorOnce(
            pointsByRarity is null ? $"DragonSummonEventRules: CalculatePoints: info is null, check event `{eventId}`"
                : $"DragonSummonEventRules: CalculatePoints: rarity `{rarity}` not found check event `{eventId}`",
            $"DragonSummonEventRules_{eventId}");
        return 0;
    }

    protected override IEnumerable<RulesHelpSectionData> Explain() =>
    [
        new("LiveEvents.DragonSummon.RuleDragonTitle".Translate(), Rows("LiveEvents.DragonSummon.RuleDragonItem", DragonIcons,
            rarity => DragonUpgradeCosts?.GetCostPerRarity(rarity).GetCostPerRank(1).shardsCost ?? 0)),
        new("LiveEvents.DragonSummon.RuleShardTitle".Translate(), Rows("LiveEvents.DragonSummon.RuleItem", 0, _ => 1)),
    ];

    /// <summary>
    /// Multiplies the points for one shard by the number of shards in a row's unit. At 3 points a
    /// shard and 10 shards for the first rank, the dragon row shows 30 and the shard row 3. A
    /// rarity that isn't in icons gets the first icon of its group, as Math.Max turns -1 into 0.
    /// </summary>
    RuleHelpRowData[] Rows(string label, int firstIcon, Func<ObjectRarity, int> shards) =>
    [
        .. from entry in pointsByRarity ?? []
           where entry.Value != 0
           select new RuleHelpRowData(
               firstIcon + Math.Max(0, Array.IndexOf(icons, entry.Key)), label.Translate(("rarity", entry.Key.Translate())).InCapitals(),
               entry.Value * shards(entry.Key)),
    ];
}
