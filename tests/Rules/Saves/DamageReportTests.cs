/*
 * Tests what happens when saving or loading meets trouble on the disk. A damaged or missing main
 * save must be reported with its reason and replaced by the backup. The folder lock must tell a
 * running game from a folder that cannot be locked, and must wait a while for a game that is just
 * ending. The last test checks the texts shown when the disk refuses a write. Save and Packed
 * build bytes in the format of the save file, so that damage can be placed at a chosen stage of
 * loading.
 */
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Storage;
using MemoryPack;
using Tests.Analytics;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Saves;

public sealed class DamageReportTests
{
    const string Main = "saves/PlayerSavedData.sdm";

    readonly FixedClock clock = new() { Now = new(2030, 1, 1, 10, 0, 0) };
    readonly FakeDisk disk = new();

    [Theory]
    [InlineData("file_missing", "noLocalFile")]
    [InlineData("empty_file", "localFileCorrupt")]
    [InlineData("brotli_failed", "localFileCorrupt")]
    [InlineData("deserialize_threw", "localFileCorrupt")]
    [InlineData("is_valid_failed", "localDataInvalid")]
    [InlineData("checksum_failed", "localFileCorrupt")]
    public void A_load_that_fails_tells_why_and_that_the_backup_stands_in(string reason, string restoration)
    {
        var fileStore = new SaveFileStore(disk, "saves", clock);
        // The second write turns the first save into the backup, so gold 1 after loading proves
        // that the backup was read.
        fileStore.Write(Save(gold: 1));
        fileStore.Write(Save(gold: 2));
        // Each kind of damage passes the checks before its own: nine bytes cannot be unpacked, [9,
        // 9, 9] unpacks but is no save, an empty PlayerSaveData is read but not valid, and gold 3
        // is a sound save that does not match the checksum of the one written.
        if (reason == "file_missing") disk.Delete(Main);
        else disk.Damage(Main, bytes => reason switch
        {
            "empty_file" => [],
            "brotli_failed" => bytes[..9],
            "deserialize_threw" => Packed([9, 9, 9]),
            "is_valid_failed" => Packed(MemoryPackSerializer.Serialize(new PlayerSaveData())),
            _ => Save(gold: 3),
        });
        var heard = new HeardAnalytics();
        // The reader gets a new store on the same disk, so it knows nothing but what the files
        // say.
        var reader = new SaveFileReader(new(disk, "saves", clock), heard);

        Assert.True(reader.Load(out var save));

        Assert.Equal((1, null), (save.playerData.gold, reader.RestoredBackupTime));
        // Exactly two events are allowed, and the failure must come before the restoration.
        Assert.Collection(heard.Events,
            failure => Assert.StartsWith($"LocalSaveLoadFailed reason={reason} ", failure),
            restored => Assert.Equal($"BackupSaveRestored Reason={restoration}", restored));
    }

    [Fact]
    public void A_folder_that_takes_no_lock_is_not_taken_for_a_running_game()
    {
        var folder = Directory.CreateTempSubdirectory();
        // Null means that somebody else holds the lock. The block ends before the file is deleted,
        // so the next attempt meets no held lock.
        using (FolderLock.TryTake(folder.FullName)) Assert.Null(FolderLock.TryTake(folder.FullName));
        var file = Path.Combine(folder.FullName, FolderLock.FileName);
        File.Delete(file);
        File.CreateSymbolicLink(file, file);                      // unreadable even for the administrator
        // A lock file that cannot be opened must throw, as null would be taken for a running game.
        Assert.Throws<IOException>(() => FolderLock.TryTake(folder.FullName));
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Whoever_starts_right_after_a_killed_game_waits_until_the_folder_is_free()
    {
        var folder = Directory.CreateTempSubdirectory();
        var killed = FolderLock.TryTake(folder.FullName)!;
        // Runs on another thread because TryTake blocks while it waits for the lock to come free.
        var next = Task.Run(() => FolderLock.TryTake(folder.FullName));
        await Task.Delay(300);
        // After 300 ms the attempt must still be waiting; giving up early would have completed it
        // with null.
        Assert.False(next.IsCompleted);
        killed.Dispose();
        using (var folderLock = await next) Assert.NotNull(folderLock);
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The star becomes .*, which does not cross a line break. So the first two texts cannot carry
    /// the system's message on a second line, while code 5, which has no text of its own, must show
    /// it there.
    /// </summary>
    [Theory]
    [InlineData(28, "Your device is full*")]
    [InlineData(30, "Thornvale isn’t allowed to write*/games")]
    [InlineData(5, "Thornvale can’t save*/games\nbroken")]
    public void A_refusal_is_told_by_its_cause(int code, string text) =>
        Assert.Matches($"^{text.Replace("*", ".*")}$", DiskErrorTexts.Describe(new IOException("broken", code), "/games").Text);

    byte[] Save(int gold) => Packed(MemoryPackSerializer.Serialize(new PlayerSaveData { playerData = new([new(1, 1, 1, 0)], clock) { gold = gold } }));

    static byte[] Packed(byte[] record)
    {
        byte[] room = [];
        // Compress may replace the buffer passed by ref, so an empty one is enough to start with.
        // ToArray copies the packed part out of it.
        return SaveCodec.Compress(record, ref room).ToArray();
    }
}
