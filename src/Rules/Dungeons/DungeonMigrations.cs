/*
 * Carries saved dungeon progress over to newer dungeons. Part 1 gives each dungeon of a faction
 * group the best progress of the single-faction dungeons it replaced. Part 2 then marks lower
 * levels as won, and must come second because it reads the highest level that part 1 stores. The
 * last migration concerns players who already have dragons.
 */
using Game.Campaign;
using Game.Migrations;
using Game.Migrations.PostInit;
using Game.Players;

namespace Game.Dungeons;

sealed class DungeonMigrations(ILocalPlayerProvider players, RovuvodeGracePeriodManager grace, IUnlockConditionsManager unlocks) : IPostInitMigrationProvider
{
    /// The dungeon of each group of factions, with the older dungeons of single factions that it has replaced.
    static readonly (RovuvodeType Type, string[] Before)[] factionGroups =
    [
        (RovuvodeType.Ironbound, ["accessories-amazons", "accessories-cannibals", "accessories-miners"]),
        (RovuvodeType.Forsaken, ["accessories-tainted", "accessories-barbarians", "accessories-demons"]),
        (RovuvodeType.Wildfolk, ["accessories-skeletons", "accessories-goblins", "accessories-paladins"]),
        (RovuvodeType.Ravagers, ["accessories-armsreach", "accessories-pirates", "accessories-hive"]),
    ];

    /// <summary>
    /// Only creates the actions. The player's data is first read when one of them runs, so the list
    /// can be built before a player is loaded.
    /// </summary>
    public IReadOnlyList<IPostInitMigration> All =>
    [
        new PostInitMigration(PostInitMigrationId.NewFactionGroupAccessoryRovuvodesMigrationPart1, "2.2.5", () =>
        {
            foreach (var (type, before) in factionGroups)
            {
                // Find gives null for an old dungeon without a record, and OfType drops those
                // nulls, so the list may have fewer than three entries or none.
                var old = before.Select(id => Dungeons.progressData.Find(dungeon => dungeon.rovuvodeId == id)).OfType<SingleRovuvodeProgressData>().ToList();
                var dungeon = Dungeons.GetRovuvodeProgressData(type, SagaDifficulty.Normal);
                // DefaultIfEmpty supplies a 0 when no old record exists, since Max would throw on
                // an empty list. Old levels 4 and 7 give 7.
                dungeon.maxUnlockedLevel = old.Select(one => one.maxUnlockedLevel).DefaultIfEmpty().Max();
                // Appended without a search for an existing record of this level, so the step
                // relies on running once per player.
                dungeon.perLevelData.Add(new()
                {
                    levelNumber = dungeon.maxUnlockedLevel,
                    timesCompleted = old.Exists(one => one.GetTimesCompleted(one.maxUnlockedLevel) > 0) ? 1 : 0,
                });
            }
        }),
        new PostInitMigration(PostInitMigrationId.NewFactionGroupAccessoryRovuvodesMigrationPart2, "2.2.5", () =>
        {
            foreach (var (type, _) in factionGroups)
            {
                var dungeon = Dungeons.GetRovuvodeProgressData(type, SagaDifficulty.Normal);
                for (var level = 1; level < dungeon.maxUnlockedLevel; level++)
                {
                    // The highest level is left out because it may be unlocked but not yet won,
                    // and part 1 has already written its record. Wins that are already counted
                    // stay as they are.
                    var known = dungeon.perLevelData.Find(record => record.levelNumber == level);
                    if (known == null) dungeon.perLevelData.Add(new() { levelNumber = level, timesCompleted = 1, timesAttempted = 1 });
                    else if (known.timesCompleted == 0) known.timesCompleted = 1;
                }
            }
        }),
        new PostInitMigration(PostInitMigrationId.DragonFoodRovuvodeInitialUnlock, "3.0.0", () =>
        {
            if (unlocks.IsUnlocked(UnlockItemType.Dragons)) grace.ManuallyGrace(UnlockItemType.Dragons);
        }),
    ];

    /// <summary>
    /// Looked up anew on each use. It throws if no local player is loaded when a migration runs.
    /// </summary>
    RovuvodeProgressData Dungeons => players.LocalPlayer!.data.rovuvodeProgressData;
}
