/*
 * Makes a disk with a save that looks as if no migration had touched it. Disk opens a grown player
 * in a Household, lets Age and then the caller's change edit the loaded data, and saves that. The
 * caller gets a copy to open with a Household of its own.
 */
using Game.Rewards.Items;
using Game.Saves;
using Tests.Players;
using Tests.Saves;

namespace Tests.Migrations;

/// A save after a week of play, before any migration existed.
static class OldSave
{
    public static FakeDisk Disk(Action<PlayerData>? change = null)
    {
        // Put back below once the household is disposed, so that the calling test goes on in the
        // context it came with.
        var context = SynchronizationContext.Current;
        var disk = GrownPlayer.Disk(7);
        using (var home = new Household(disk, content: RealContent.Tables))
        {
            var save = home.Player.savedData!;
            Age(save);
            change?.Invoke(save.playerData);
            // Without this flag, saving could replace the old version that Age has just set.
            home.Get<IDataFileSaver>().Save(save, shouldUpdateVersionAndTimestamp: false);
        }
        SynchronizationContext.SetSynchronizationContext(context);
        return disk.Copy();
    }

    /// Adds data that only old saves have.
    public static void Age(PlayerSaveData save)
    {
        (save.version, save.permanentMigrationsBuild, save.postInitPermanentMigrationsBuild) = ("0.1.0", null, null);
        var player = save.playerData;
        (player.latestMigration, player.latestPostInitMigration) = (default, default);
        player.msgCache.Clear();
        player.consumableItems.Add(new(PurchaseableItemTypes.Collectible, 929, 2));
        player.characters.Add(new(107, 1, 1, 0) { serialId = 9001 });
        player.rovuvodeProgressData.progressData.Add(new() { rovuvodeId = "purple-phantom", maxUnlockedLevel = 3 });
        // Moves the serialId away from the key in the dictionary; loading has to bring the two
        // together again.
        foreach (var artifact in player.artifacts.Values.Take(3)) artifact.serialId += 100_000;
    }
}
