/*
 * Loads the saves of OldSave with the real content, where the start of a Household runs the
 * migrations. One test compares the player's belongings after migrating with those after another
 * start from the same disk; the other gives the migrations data they fail on and looks at the
 * files left behind.
 */
using Game.Migrations;
using Game.Saves;
using Game.Saves.Files;
using Game.Shell;
using Tests.Players;
using Xunit;

namespace Tests.Migrations;

public sealed class OldSaveTests
{
    [Fact]
    public void An_old_save_becomes_one_of_today_and_stays_so()
    {
        var disk = OldSave.Disk();
        string first;
        using (var home = new Household(disk, content: RealContent.Tables))
        {
            Assert.Equal(SaveLoadResult.Continued, home.Start);
            // The highest value of each enum stands for the newest migration, so a migration added
            // later is expected here without a change to the test.
            Assert.Equal((Enum.GetValues<MigrationId>().Max(), Enum.GetValues<PostInitMigrationId>().Max()),
                (home.Player.data.latestMigration, home.Player.data.latestPostInitMigration));
            Assert.True(PlayerSaveData.ValidateSavedDataForState(home.Player.savedData));
            Assert.All(home.Player.data.artifacts, artifact => Assert.Equal(artifact.Key, artifact.Value.serialId));
            first = Belongings(home);
            Assert.Contains("migration.replace_faulty_arena_brew", first);
            // Writes the migrated state to the same disk, from which the second household then
            // starts. A migration that ran twice could show up as a second letter or a changed
            // amount.
            home.Saves.AppGoingToBackgroundSave();
        }
        using var again = new Household(disk, content: RealContent.Tables);
        Assert.Equal(first, Belongings(again));
    }

    [Fact]
    public void A_save_that_a_migration_cannot_read_stays_as_it_was_and_is_kept_twice()
    {
        // The null hero is what the migrations stumble over.
        var disk = OldSave.Disk(player => player.characters.Add(null!));
        var path = disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_DATA_FILE_NAME));
        var before = disk.Read(path);
        using var home = new Household(disk, content: RealContent.Tables);
        // Saving has to be off as well, or a later save could overwrite the file that nobody could
        // read.
        Assert.Equal((SaveLoadResult.Unreadable, false), (home.Start, home.Saves.IsSavingEnabled));
        Assert.Equal(before, disk.Read(path));
        Assert.Equal(before, disk.Read(disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_MIGRATION_BACKUP_FILE_NAME))));
    }

    /// <summary>
    /// Lists what must survive a restart, one entry a line and in stored order, so a mere change of
    /// order fails the comparison too.
    /// </summary>
    static string Belongings(Household home) => string.Join('\n',
    [
        .. home.Player.data.msgCache.Select(message => message.key),
        .. home.Player.data.characters.Select(hero => $"{hero.baseId} {hero.serialId} {hero.rank} {hero.level}"),
        .. home.Player.data.consumableItems.Select(item => $"{item.type} {item.itemID} {item.itemAmount}"),
        $"{home.Player.gold} {home.Player.diamonds} {home.Player.data.DailyDiamondsData.mineLevel}",
    ]);
}
