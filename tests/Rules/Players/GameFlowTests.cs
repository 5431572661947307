/*
 * Runs the start, saving and recovery of the game against a fake disk. Each Household is one run
 * of the program, and the next one on the same disk finds what the last one left there. xUnit
 * creates the class anew for each test, so the disk field is shared by the runs of one test and
 * not between tests. Play is the short form of such a run for tests that just need a save with a
 * known amount of gold.
 */
using Game.Characters;
using Game.Migrations;
using Game.Notifications;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Saves.Files;
using Game.Shell;
using Tests.Saves;
using Xunit;
using static Tests.Players.Household;

namespace Tests.Players;

public class GameFlowTests
{
    /// <summary>
    /// Late in the evening on purpose: an hour later it is 23:00 on the same date, which must not
    /// count as another day.
    /// </summary>
    static readonly DateTime monday = new(2026, 5, 4, 22, 0, 0);
    readonly FakeDisk disk = new() { KeepsPowerCuts = true };

    [Fact]
    public void A_new_game_begins_and_goes_on_where_the_player_quit()
    {
        using (var first = new Household(disk, monday))
        {
            Assert.Equal(SaveLoadResult.New, first.Start);
            first.Flow.SetInitialParty(ANSA, BRAM);
            Assert.Equal((3000, 60), (first.Player.gold, first.Get<IArmyCapSizeManager>().CurrentArmyCap));
            first.Player.SpendGold(500, "Test");
            first.Player.playerState = PlayerStates.Training;
            first.Saves.AppGoingToBackgroundSave();
        }

        // Still the first day. The run after 20 days then expects 2, because the days of absence
        // are not counted.
        using (var late = new Household(disk, monday.AddHours(1))) Assert.Equal(1, late.Player.data.numOfDaysPlaying);
        using var later = new Household(disk, monday.AddDays(20));
        Assert.Equal(SaveLoadResult.Continued, later.Start);
        // Of the 3000 gold 500 were spent. The Training state was saved as well, but a start
        // brings the player back to the barracks.
        Assert.Equal((2500, 2, PlayerStates.Barracks), (later.Player.gold, later.Player.data.numOfDaysPlaying, later.Player.playerState));
        Assert.Equal([ANSA, BRAM], later.Player.Party.Select(hero => hero.BaseId));
        Assert.Equal("welcome-back", Assert.Single(later.Player.data.msgCache).key);
    }

    [Fact]
    public void A_save_that_cannot_be_read_is_never_written_over_without_a_word()
    {
        using (var first = new Household(disk))
        {
            first.Flow.SetInitialParty(ANSA);
            first.Saves.AppGoingToBackgroundSave();
        }
        // Damages all files and not just the main one, so that no other copy can step in. The
        // names are listed first because the loop changes the disk.
        foreach (var name in disk.Names.ToList()) disk.Damage(name, _ => [1, 2, 3]);

        using (var damaged = new Household(disk))
        {
            // As long as saving is off, nothing can replace the unreadable files. CreateNewGame
            // turns it on again, once the player has decided.
            Assert.Equal((SaveLoadResult.Unreadable, false), (damaged.Start, damaged.Saves.IsSavingEnabled));
            Assert.Equal(SaveLoadResult.New, damaged.Flow.CreateNewGame());
            Assert.True(damaged.Saves.IsSavingEnabled);
        }
        Assert.Contains(disk.Names, name => name.Contains(SaveFileStore.PLAYER_DATA_FILE_NAME) && name.Contains("damaged"));
    }

    [Fact]
    public void A_save_that_cannot_be_played_stays_beside_the_new_game()
    {
        using (var first = new Household(disk))
        {
            first.Flow.SetInitialParty(ANSA);
            first.Player.savedData!.version = "0.0";
            // With true, the saver would put the current version in place of 0.0, and the save
            // would be playable again.
            Assert.True(first.Get<IDataFileSaver>().Save(first.Player.savedData, shouldUpdateVersionAndTimestamp: false));
        }
        // Kept as bytes, to show at the end that the old save was set aside unchanged and not
        // written anew.
        var old = disk.Read(disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_DATA_FILE_NAME)));
        using (var second = new Household(disk))
        {
            Assert.Equal(SaveLoadResult.Unreadable, second.Start);
            second.Flow.CreateNewGame();
            second.Get<IMutableLocalPlayerProvider>().TriggerReady();
            Assert.True(second.Get<IDataFileLoader>().Load(out _));       // support mails contain it
            second.Flow.SetInitialParty(BRAM);
        }
        Assert.Contains(disk.Names, name => name.Contains("replaced") && disk.Read(name).SequenceEqual(old));
    }

    [Fact]
    public void A_disk_that_does_not_answer_is_no_damaged_save()
    {
        Play(gold: 7);
        var names = disk.Names.ToList();
        // From here on the disk answers with an error, until the null below lifts it.
        disk.Refusal = _ => new IOException("busy");
        using var home = new Household(disk);
        Assert.Equal((SaveLoadResult.DiskDoesNotAnswer, false), (home.Start, home.Saves.IsSavingEnabled));
        // An error of the disk says nothing about the files, so none may be renamed, set aside or
        // added.
        Assert.Equal(names.Order(), disk.Names.Order());
        disk.Refusal = _ => null;
        // The same run can try again; no restart is needed.
        Assert.Equal(SaveLoadResult.Continued, home.Flow.Init());
    }

    [Fact]
    public void A_power_cut_in_the_very_first_save_leaves_nothing_to_ask_about()
    {
        Play(gold: 7);
        // Each cut is a disk as the power failure left it. Cuts with the same file names are tried
        // once; sorting the names first makes their order irrelevant.
        Assert.All(disk.PowerCuts.DistinctBy(cut => string.Join(' ', cut.Names.Order())).ToList(), cut =>
        {
            using var home = new Household(cut);
            // New if the cut came before the save was complete, Continued if after. The names of
            // the files are the message when this fails.
            Assert.True(home.Start is SaveLoadResult.New or SaveLoadResult.Continued, string.Join(", ", cut.Names));
        });
    }

    [Fact]
    public void Where_a_save_cannot_be_played_an_older_one_can()
    {
        Play(gold: 7);
        Play(gold: 8, monday.AddDays(1));
        // Level 0 makes the newest save unplayable, so the one with 8 gold is the newest that can
        // still be played.
        Play(gold: 9, monday.AddDays(2), home => home.Player.AllCharacters[0].Data.level = 0);
        var unplayable = disk.Read(MainFile);

        using (var home = new Household(disk, monday.AddDays(3)))
        {
            Assert.Equal(SaveLoadResult.Unreadable, home.Start);
            var reminders = home.Get<IDeviceNotificationsHelper>();
            reminders.RegisterNotification("Built", 3600, IDeviceNotificationsHelper.NOTIF_CONSTRUCTION, "tower", "Tower");
            home.Flow.RestoreOlderSave(home.Flow.FindOlderSave()!);
            // The reminder belongs to the game that was given up, so restoring an older one has to
            // cancel it.
            Assert.Null(reminders.SecondsUntilNotification(IDeviceNotificationsHelper.NOTIF_CONSTRUCTION, "tower"));
            home.Get<IMutableLocalPlayerProvider>().TriggerReady();
        }
        using var later = new Household(disk, monday.AddDays(3));
        Assert.Equal((SaveLoadResult.Continued, 8), (later.Start, later.Player.gold));
        // Compared by content under whatever name: the unplayable save must outlive the restoring.
        Assert.Contains(disk.Names, name => disk.Read(name).SequenceEqual(unplayable));
    }

    [Fact]
    public void A_save_is_copied_before_it_is_migrated_and_only_then()
    {
        // Sets the mark of the last migration back, so that the next start has something to
        // migrate.
        Play(gold: 7, change: home => home.Player.data.latestMigration = MigrationId.ResetHeroPoolMilestoneCounter);
        var before = disk.Read(MainFile);
        Play(gold: 8);
        Play(gold: 9);
        // The run with 8 gold migrates and makes the copy. The run with 9 has nothing to migrate;
        // if it copied all the same, the backup would hold the save with 8 gold and differ from
        // these bytes.
        Assert.Equal(before, disk.Read(disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_MIGRATION_BACKUP_FILE_NAME))));
    }

    [Fact]
    public void Everybody_in_the_game_can_join_grow_to_the_end_and_come_back()
    {
        var content = RealContent.Tables;
        (int, int, int, int)[] army;
        using (var first = new Household(disk, content: content))
        {
            first.Flow.SetInitialParty(from definition in content.CharactersBaseData.InitializedCharactersBaseDatas
                                       where definition.type is CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeDragon
                                       select definition.id);
            foreach (var hero in first.Player.AllCharacters.Concat(first.Player.AllDragons))
                for (; hero.Rank < 6; hero.RankUpCharacter())
                    hero.GainExperience(hero.GetExperienceNeededForMaxLevel(), ExperienceHolder.ExperienceSource.PlayerGainedXp);
            army = Army(first.Player);
            first.Saves.AppGoingToBackgroundSave();
        }
        // Without this, empty tables would compare one empty army with another and pass.
        Assert.True(army.Length > 30);
        using var later = new Household(disk, content: content);
        Assert.Equal(army, Army(later.Player));

        // Power is compared too, so that a loss of something it is calculated from shows up here.
        static (int, int, int, int)[] Army(Player player) => [.. player.AllCharacters.Concat(player.AllDragons).Select(hero => (hero.BaseId, hero.Level, hero.Rank, hero.Power))];
    }

    /// <summary>
    /// Throws if no name or more than one ends like this, so copies of the save must have names
    /// that end differently.
    /// </summary>
    string MainFile => disk.Names.Single(name => name.EndsWith(SaveFileStore.PLAYER_DATA_FILE_NAME));

    /// Plays once, and ends with this amount of gold.
    void Play(int gold, DateTime? now = null, Action<Household>? change = null)
    {
        using var home = new Household(disk, now ?? monday);
        // A party is chosen in the first run on a disk only; later runs continue with it.
        if (home.Start == SaveLoadResult.New) home.Flow.SetInitialParty(ANSA);
        home.Player.data.gold = gold;
        // Comes after the gold and right before the save, so whatever it changes is what the next
        // run loads.
        change?.Invoke(home);
        home.Saves.AppGoingToBackgroundSave();
    }
}
