/*
 * Looks up which feature of the game a type of mission depends on. The table is fixed, and Place
 * reads it as an extension method of MissionType. A type without an entry counts as possible from
 * the start, so a new mission that needs a feature must be added to the table.
 */
using Game.Campaign;

namespace Game.Missions;

static class MissionUnlockRequirements
{
    /// <summary>
    /// A feature can stand for several types, as Dragons does, but a type has at most one feature.
    /// CountHitEnemiesWithDragons gives Dragons, while Login has no entry and gives null.
    /// </summary>
    static readonly Dictionary<MissionType, UnlockItemType> places = new()
    {
        [MissionType.BattlePassBeatDungeonBoss] = UnlockItemType.Rovuvode,
        [MissionType.CountBattlePassFightInTheArena] = UnlockItemType.RuzOriArena,
        [MissionType.CountBattlePassPhantomPortalBattles] = UnlockItemType.PhantomTrials,
        [MissionType.CountWinDragonFoodDungeonBattles] = UnlockItemType.Dragons,
        [MissionType.CountHitEnemiesWithDragons] = UnlockItemType.Dragons,
        [MissionType.CountLevelUpDragons] = UnlockItemType.Dragons,
        [MissionType.CountSummonDragons] = UnlockItemType.Dragons,
        [MissionType.CountDealDamageWithDragons] = UnlockItemType.Dragons,
        [MissionType.CountWinBattlesUsingDragonOfClass] = UnlockItemType.Dragons,
        [MissionType.CountWinDragonFoodOfSize] = UnlockItemType.Dragons,
        [MissionType.CountUpgradeDragonSkills] = UnlockItemType.Dragons,
        [MissionType.CountWinArenaBattlesUsingHeroes] = UnlockItemType.RuzOriArena,
        [MissionType.CountWinArenaBattlesWithoutLosingHeroes] = UnlockItemType.RuzOriArena,
        [MissionType.CountGlyphsUsed] = UnlockItemType.Glyphs,
        [MissionType.CountUpgradeAccessoryToLevel] = UnlockItemType.AccessoriesRovuvode,
        [MissionType.CountUnlockOrUpgradeSubStatsOnAccessories] = UnlockItemType.AccessoriesRovuvode,
        [MissionType.CountFightInArena] = UnlockItemType.RuzOriArena,
        [MissionType.BeatDungeonBoss] = UnlockItemType.Rovuvode,
        [MissionType.WinPhantomPortalBattles] = UnlockItemType.PhantomTrials,
    };

    /// The feature that must be unlocked before the mission is possible. Null if it is always possible.
    public static UnlockItemType? Place(this MissionType mission) => places.TryGetValue(mission, out var feature) ? feature : null;
}
