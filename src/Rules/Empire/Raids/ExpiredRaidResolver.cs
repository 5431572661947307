/*
 * Settles a raid that nobody fought, with the outcome already decided by the caller. A victory
 * sends a message with a random amount of gold attached. A defeat takes resources from the player
 * at once, limited by what he owns and by what the matching mines produce in a fixed time, and the
 * message lists the loss. Either way the outcome is reported to analytics.
 */
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Inbox;
using Game.Players;
using Game.Rewards.Items;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using static Game.Empire.EmpireStructureType;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Empire.Raids;

/// Determines the result of a raid on the kingdom that expired without a battle: the raiders steal resources or leave gold behind, and a message informs the
/// player.
public sealed class ExpiredRaidResolver(StructureManagerDependencies deps)
{
    const int SECONDS_STOLEN = 3600, LEAST_GOLD_LEFT = 1000, MOST_GOLD_LEFT = 5000;

    IPlayer Player => deps.localPlayerProvider.LocalPlayer!;

    internal void Settle(TowerStructureManager tower, int attackNumber, bool isWon)
    {
        var kind = ("structureClass", tower.StructureClassTranslated);
        // The timestamp keeps the ids of later raids on the same tower apart.
        var messageId = $"{tower.StructureId}.{deps.timeProvider.Now.toRoundedTimestamp()}";
        if (isWon)
            Player.AddMessageToPlayer($"empire.tower.victory.{messageId}",
                "Empire.Tower.Victory.Title".Translate(kind), "Empire.Tower.Victory.Body".Translate(kind),
                [KingdomResourceExtensions.Gold(GameRandom.NextIntInRange(LEAST_GOLD_LEFT, MOST_GOLD_LEFT))], ArenaMessage.Types.ClaimableAnnouncement);
        else if (StealResources(tower) is var stolen && stolen != default)
            Player.AddMessageToPlayer($"empire.tower.defeated.{messageId}", "Empire.TowerDefeatTitle".Translate(kind),
                "Empire.TowerDefeatBody".Translate(("stolenResources", stolen.Translate()), kind), messageType: ArenaMessage.Types.ClaimableAnnouncement);
        // Also reached when a defeat cost nothing, in which case the player gets no message.
        deps.analyticsManager.ReportUnfoughtRaid(attackNumber, tower.StructureClass, isWon);
    }

    ResourcesTriplet StealResources(TowerStructureManager tower)
    {
        // Each loss is calculated on its own, so a player without iron can still lose wood and
        // gold.
        var stolen = new ResourcesTriplet(wood: Loot(WoodMill, Player.WoodAmount),
            iron: Loot(IronFoundry, Player.IronAmount), gold: Loot(GoldMine, Player.gold));
        if (stolen.gold > 0) Player.SpendGold(stolen.gold, "TowerAttack");
        if (stolen.iron > 0) Player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID, stolen.iron);
        if (stolen.wood > 0) Player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID, stolen.wood);
        return stolen;

        // A mine with a cycle of 600 seconds and a quantity of 20 yields 3600 / 600 * 20 = 120,
        // but a player who owns 50 loses only 50. The clamp makes the cast to int lossless.
        int Loot(EmpireStructureType type, long owned) => (int)Math.Clamp(Math.Min(owned, CalculateProduction(type, tower)), 0, int.MaxValue);
    }

    /// The resources that the mines for heroes of the same class as the tower's produce in SECONDS_STOLEN seconds. Raiders steal at most this much.
    long CalculateProduction(EmpireStructureType type, TowerStructureManager tower) => deps.configProvider.GetStructureInstances(type, tower.StructureClass)
        .Select(deps.empireManager.GetOrCreateStructureManager).OfType<IProducingStructureManager>().Where(mine => mine.ProductionTimeInSeconds > 0)
        .Sum(mine => (long)(SECONDS_STOLEN / mine.ProductionTimeInSeconds) * (mine.ActiveLevelDefinition?.QuantityPerTimeUnit ?? 0));
}
