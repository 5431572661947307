/*
 * Tests how the file store writes, backs up, restores and replaces saves, mostly on an in-memory
 * disk that can fail. A save here is 50 equal bytes whose value is its number, so the number that
 * Open returns tells which save was found; 0 means none. Folder creates a new store on the same
 * disk, which stands for a new start of the game, so the stores share nothing but the disk and the
 * clock.
 */
using Game.Saves.Files;
using Infrastructure.Storage;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Saves;

public sealed class SaveFileStoreTests
{
    const string Main = "saves/PlayerSavedData.sdm";
    readonly FixedClock clock = new() { Now = new(2030, 1, 1, 10, 0, 0) };
    readonly FakeDisk disk = new() { KeepsPowerCuts = true };

    [Fact]
    public void No_power_cut_takes_a_save_that_was_acknowledged()
    {
        var fileStore = Folder(disk);
        var states = 0;
        for (byte number = 1; number <= 5; number++)
        {
            // Just the cuts during the next write are of interest, as older ones may rightly hold
            // older saves.
            disk.PowerCuts.Clear();
            fileStore.Write(Save(number));
            // While save 3 is being written, save 2 is the last one that was confirmed. A cut may
            // already show 3, so the check below allows newer saves.
            var acknowledged = number - 1;
            foreach (var cut in disk.PowerCuts)
            {
                var found = Open(cut);
                Assert.True(found >= acknowledged, $"{found} is left of {acknowledged}: {string.Join(", ", cut.Names)}");
                states++;
            }
        }
        Assert.Equal(5, Open(disk));
        // Ensures that the loop above really had states to check.
        Assert.True(states > 100);
    }

    /// <summary>
    /// Lets each of the first 49 calls to the disk fail once, in a run of its own. Eight saves are
    /// written, at most one write may throw, and after every write the last save that was
    /// confirmed, or a newer one, must open.
    /// </summary>
    [Theory]
    [InlineData(typeof(IOException))]
    [InlineData(typeof(UnauthorizedAccessException))]
    public void A_disk_that_refuses_once_costs_no_save(Type refusal)
    {
        for (var refused = 1; refused < 50; refused++)
        {
            var disk = new FakeDisk { Refusal = call => call == refused ? (Exception)Activator.CreateInstance(refusal)! : null };
            var fileStore = Folder(disk);
            int written = 0, failures = 0;
            for (byte number = 1; number <= 8; number++)
            {
                try
                {
                    fileStore.Write(Save(number));
                    written = number;
                }
                catch (Exception e) when (e.GetType() == refusal) { failures++; }
                // Opened on a copy, which has no refusal and counts its own calls, so that looking
                // doesn't disturb the numbering or the files.
                Assert.True(Open(disk.Copy()) >= written);
            }
            Assert.True(failures <= 1);
        }
    }

    [Fact]
    public void Of_damaged_saves_the_newest_sound_one_opens_and_the_others_are_kept()
    {
        var fileStore = Folder(disk);
        // Afterwards the main file holds 3, the backup 2 and the first copy of the day 1.
        for (byte number = 1; number <= 3; number++) fileStore.Write(Save(number));
        disk.Damage(Main, Flip);
        Assert.Equal(2, Open(disk));
        clock.Now = clock.Now.AddMinutes(1);
        // The first Open has put a sound save back in place, so there is a main file to damage
        // again. One file was put aside then, and two more follow now, which makes three.
        disk.Damage(Main, Flip);
        disk.Damage(Main + ".sdmbak", Flip);
        Assert.Equal(1, Open(disk));                              // the first backup of the day
        Assert.Equal(1, Open(disk));
        Assert.Equal(3, disk.Names.Count(name => name.Contains("damaged")));
        Assert.True(fileStore.HoldsAnything);

        static byte[] Flip(byte[] bytes)
        {
            // The length stays 50, so the check in Open accepts the bytes and the store itself
            // must notice the damage.
            bytes[bytes.Length / 2] ^= 4;
            return bytes;
        }
    }

    /// The first call reads the checksums, the third one renames the damaged save.
    [Theory]
    [InlineData(false, 1, 3)]
    [InlineData(true, 3, 2)]
    public void What_fails_beside_the_save_keeps_nobody_from_playing(bool isDamaged, int refused, int opened)
    {
        var fileStore = Folder(disk);
        for (byte number = 1; number <= 3; number++) fileStore.Write(Save(number));
        Assert.Equal(3, Open(disk));
        // Save 9 is well formed but doesn't match the checksums. If it were trusted, 9 would open
        // instead of 2.
        if (isDamaged) disk.Damage(Main, _ => Save(9));
        // The copy counts its calls from zero, so the refused number refers to this start alone.
        var failing = disk.Copy();
        failing.Refusal = call => call == refused ? new IOException() : null;
        Assert.Equal(opened, Open(failing));
    }

    [Fact]
    public void A_chosen_save_stays()
    {
        var fileStore = Folder(disk);
        fileStore.Write(Save(8));
        fileStore.Write(Save(9));
        disk.PowerCuts.Clear();
        fileStore.Replace(Save(3));
        Assert.Equal(3, Open(disk));
        Assert.Contains(disk.Names, name => name.Contains("replaced"));
        // At any moment either the old save or the chosen one opens, but not the backup 8 and not
        // nothing.
        Assert.All(disk.PowerCuts, cut => Assert.True(Open(cut) is 3 or 9));
    }

    [Fact]
    public void What_is_put_aside_at_one_start_stays_together()
    {
        var fileStore = Folder(disk);
        // Three days leave five files beside the checksums: the main save, its backup and a copy
        // for each day.
        for (byte day = 1; day <= 3; day++, clock.Now = clock.Now.AddDays(1)) fileStore.Write(Save(day));
        foreach (var name in disk.Names.Where(name => !name.EndsWith(".sums")).ToList()) disk.Damage(name, _ => [1, 2, 3]);
        Assert.Equal(0, Open(disk));
        clock.Now = clock.Now.AddDays(100);
        fileStore.Write(Save(4));
        disk.Damage(Main, _ => [1, 2, 3]);
        Open(disk);
        // The five files of the first start are still there after 100 days, joined by the one that
        // was damaged now.
        Assert.Equal(5 + 1, disk.Names.Count(name => name.Contains("damaged")));
    }

    [Fact]
    public void Whoever_changes_the_kingdom_again_and_again_finds_the_first_one_for_a_month()
    {
        var fileStore = Folder(disk);
        fileStore.Write(Save(1));
        // Replacing with 2 puts 1 aside, and so on up to 5. After 31 days, replacing with 7 puts 6
        // aside, and of the older ones just 4 and 5 remain.
        for (byte number = 2; number <= 6; number++) fileStore.Replace(Save(number));
        Assert.Equal([1, 2, 3, 4, 5], Replaced());
        clock.Now = clock.Now.AddDays(31);
        fileStore.Replace(Save(7));
        Assert.Equal([4, 5, 6], Replaced());

        IEnumerable<int> Replaced() => disk.Names.Where(name => name.Contains("replaced")).Select(name => (int)disk.Read(name)[0]).Order();
    }

    /// <summary>
    /// The marker says that save 42 was written at 5000. In the first case 41 is loaded, so a save
    /// is missing, and the device started at 305000 - 0, soon after the write. With an uptime of
    /// 400000 it started before the write, so that finding disappears. A marker that begins with 2
    /// leads to no finding.
    /// </summary>
    [Theory]
    [InlineData("1|42|5000|abc", 41, 305000, 0, SaveLaunchCheck.Finding.LoadedOlderThanLastWrite | SaveLaunchCheck.Finding.DeviceBootedSoonAfterLastWrite)]
    [InlineData("1|42|5000|abc", 42, 305001, 0, SaveLaunchCheck.Finding.None)]
    [InlineData("1|42|5000|abc", 41, 305000, 400000, SaveLaunchCheck.Finding.LoadedOlderThanLastWrite)]
    [InlineData("2|42|5000|abc", 41, 305000, 0, SaveLaunchCheck.Finding.None)]
    public void A_start_sees_that_a_later_save_is_gone(string marker, long loaded, long now, long uptime, SaveLaunchCheck.Finding finding) =>
        Assert.Equal(finding, SaveLaunchCheck.Evaluate(SaveWriteMarker.TryParse(marker), loaded, now, uptime));

    [Fact]
    public void The_files_of_the_save_are_listed_the_last_written_first()
    {
        var place = Directory.CreateTempSubdirectory();
        try
        {
            var path = Path.Combine(place.FullName, "saves");
            var fileStore = new SaveFileStore(new Disk(), path, clock);
            Assert.Empty(fileStore.GetSaveFiles());
            // The order of creation differs from both the names and the dates, so only sorting by
            // date can give c, b, a.
            foreach (var (name, day) in new[] { ("b", 2), ("c", 3), ("a", 1) })
            {
                File.WriteAllText(Path.Combine(path, name), name);
                // Set after writing, because writing would replace the date.
                File.SetLastWriteTimeUtc(Path.Combine(path, name), new(2030, 1, day));
            }
            Assert.Equal(["c", "b", "a"], fileStore.GetSaveFiles(sortByRecentDesc: true));
            Assert.Equal("b"u8, fileStore.QuickReadFile("b"));
        }
        finally { place.Delete(recursive: true); }
    }

    SaveFileStore Folder(FakeDisk disk) => new(disk, "saves", clock);
    static byte[] Save(byte number) => [.. Enumerable.Repeat(number, 50)];
    /// <summary>
    /// Accepts content by its length alone, so wrong bytes of the right length have to be caught by
    /// the store. Save 0 can't be used in tests, as it would look like no save.
    /// </summary>
    int Open(FakeDisk disk) => Folder(disk).Open(bytes => bytes.Length == 50 ? bytes : null)?[0] ?? 0;
}
