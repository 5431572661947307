/*
 * Tests how the save service, the file writer, the block tracker and the signals behave together,
 * with a fake disk, a fixed clock and a frame loop that moves only when a test steps it. A test
 * changes the shared state, asks for a save, runs frames through Frames or Until, then reads the
 * disk back with OnDisk or compares the signals collected in heard. The constructor leaves the
 * player set but not ready, so a test that wants the service to write calls TriggerReady first.
 * Some tests use the writer or the rate monitor alone.
 */
using Engine;
using Game.Players;
using Game.Saves;
using Game.Saves.Files;
using Infrastructure.Signals;
using Tests.Analytics;
using Tests.Infrastructure;
using Tests.Notifications;
using Xunit;

namespace Tests.Saves;

public sealed class SaveGameServiceTests : IDisposable
{
    readonly FakeDisk disk = new();
    readonly FrameLoop loop = new();
    readonly FixedClock clock = new() { Now = new(2030, 1, 1, 10, 0, 0) };
    readonly IProjectContextSignalBus signals = new ProjectSignalBus();
    readonly LocalPlayerProvider player = new();
    readonly PlayerSaveData save = new();
    readonly SaveBlockReasonTracker blocks;
    readonly HeardAnalytics analytics = new();
    readonly List<string> heard = [];
    readonly SaveFileWriter writer;
    readonly ISaveGameService saving;
    readonly PlayerData state;
    /// <summary>
    /// Milliseconds as the block tracker sees them. The constructor hands over a lambda that reads
    /// this field, so a test moves time by adding to it.
    /// </summary>
    long ticks;

    public SaveGameServiceTests()
    {
        state = new([new(1, 1, 1, 0)], clock);
        save.playerData = state;
        blocks = new() { Ticks = () => ticks };
        var fileStore = new SaveFileStore(disk, "saves", clock);
        writer = new(fileStore, blocks, clock);
        // The service is built while the loop is the current context, so continuations it captures
        // there run only when a test steps a frame. The former context is put back so that the
        // awaits of the tests themselves don't wait for the loop.
        var before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(loop);
        saving = new SaveGameService(player, signals, new NoDeviceNotifications(), writer, blocks, clock, new(blocks, fileStore, analytics)) { LongestWait = TimeSpan.FromHours(1) };
        SynchronizationContext.SetSynchronizationContext(before);
        signals.Subscribe<RequestCloudSaveSignal>(signal => heard.Add(signal.forceCloudSave ? "to the cloud" : "saved"));
        signals.Subscribe<SavingTroubleSignal>(signal => heard.Add(signal.isDiskRefusing ? "trouble" : "no trouble"));
        blocks.Lift(SaveBlockReason.Starting);
        player.Set(Owner.Of(save));
    }

    public void Dispose() => ((IDisposable)saving).Dispose();

    [Fact]
    public async Task What_changes_within_a_frame_is_written_once()
    {
        saving.Save();
        Frames(2);
        Assert.Empty(disk.Names);                                 // there is no player yet
        player.TriggerReady();
        state.gold = 5;
        var isDurable = saving.SaveDurably();
        using (saving.BeginTransaction()) state.gold = 7;
        // No frame has run since the player became ready, so neither the durable save nor the end
        // of the transaction may have written yet.
        Assert.Empty(disk.Names);
        await Until(() => isDurable.IsCompleted);
        // One write holds the last value: gold is 7 and not 5, and the counter is 1 although two
        // changes were made.
        Assert.Equal((7, 1), (OnDisk().playerData.gold, OnDisk().savesCounter));
        saving.Save();
        await Until(() => heard.Count == 2);
        Assert.Equal("to the cloud, saved", string.Join(", ", heard));
    }

    [Fact]
    public async Task The_cloud_hears_which_save_is_urgent_while_the_disk_still_writes_the_one_before()
    {
        player.TriggerReady();
        saving.Save();
        await Until(() => heard.Count == 1);
        using ManualResetEventSlim isDiskFree = new();
        var calls = disk.Calls;
        // The write stays inside the disk until the event is set, at most 10 seconds. Returning
        // null lets it succeed.
        disk.Refusal = _ =>
        {
            isDiskFree.Wait(10_000);
            return null;
        };
        saving.Save();
        // The urgent save must come while the ordinary one is already in the disk. Without this
        // wait both could merge into one write.
        await Until(() => disk.Calls > calls);
        saving.Save(forceCloudSave: true);
        isDiskFree.Set();
        await Until(() => heard.Count == 3);
        Assert.Equal("to the cloud, saved, to the cloud", string.Join(", ", heard));
    }

    [Fact]
    public async Task Progress_waits_for_a_disk_that_refuses()
    {
        player.TriggerReady();
        disk.Refusal = _ => new IOException("no space");
        state.gold = 9;
        var isDurable = saving.SaveDurably();
        await Until(() => heard.Count == 2);
        saving.AppGoingToBackgroundSave();
        // The refused write leaves the durable task open instead of failing it, so whoever awaits
        // it goes on waiting.
        Assert.Equal((false, false), (isDurable.IsCompleted, saving.IsAllWritten));
        // The upload snapshot already holds the 9 gold that the disk has refused, so the cloud can
        // get progress that no file has.
        Assert.Equal(9, SaveCodec.Decode(writer.TryGetUploadSnapshot()!.bytes).playerData.gold);
        await Until(() => heard.Count == 3);
        disk.Refusal = _ => null;
        saving.AppGoingToBackgroundSave();
        // Read without running a frame: the save for the background has to be on disk when the
        // call returns.
        Assert.Equal(9, OnDisk().playerData.gold);
        await Until(() => isDurable.IsCompleted);
        Assert.Equal("trouble, to the cloud, to the cloud, no trouble", string.Join(", ", heard.Take(4)));
    }

    [Theory]
    [InlineData("works", true)]
    [InlineData("refuses", false)]
    [InlineData("blocked", false)]
    public async Task A_show_waits_for_the_disk_but_never_in_vain(string state, bool isOnDisk)
    {
        player.TriggerReady();
        if (state == "refuses") disk.Refusal = _ => new IOException("no space");
        if (state == "blocked") blocks.Add(SaveBlockReason.Replaced);
        var saved = saving.TrySaveDurably();
        // In all three cases the task must end by itself. The answer tells whether the save
        // reached the disk, so a refusal or a block gives false and no exception.
        await Until(() => saved.IsCompleted);
        Assert.Equal(isOnDisk, await saved);
        if (isOnDisk) Assert.Equal(1, OnDisk().savesCounter);
    }

    [Fact]
    public void A_refused_save_is_written_the_next_time()
    {
        using var snapshot = writer.TakeSnapshot(save);
        disk.Refusal = _ => new IOException("no space");
        Assert.Throws<IOException>(() => writer.Write(snapshot));
        disk.Refusal = _ => null;
        // The same snapshot is written again after the failure, so a failed attempt must not count
        // its number as already written.
        Assert.True(writer.Write(snapshot));
        Assert.Equal(snapshot.savesCounter, OnDisk().savesCounter);
    }

    [Fact]
    public void Nothing_is_written_over_the_save_that_the_player_has_chosen()
    {
        player.TriggerReady();
        saving.AppGoingToBackgroundSave();
        state.gold = 1000;
        // This save is still waiting for a frame when the file is replaced. Even after the block
        // is lifted, neither it nor the background save may put the 1000 gold over the chosen 3.
        saving.Save();
        Assert.True(writer.ReplaceBy(new() { playerData = new([new(2, 1, 1, 0)], clock) { gold = 3 } }));
        blocks.Lift(SaveBlockReason.Replaced);
        saving.AppGoingToBackgroundSave();
        Frames(2);
        Assert.Equal(3, OnDisk().playerData.gold);
        Assert.Equal("to the cloud", string.Join(", ", heard));
    }

    [Fact]
    public void A_game_that_begins_anew_is_written_however_often_the_other_was_saved()
    {
        Assert.True(writer.StartFrom(new() { playerData = new([new(2, 1, 1, 0)], clock), savesCounter = 500 }));
        // The new game's counter starts far below 500. Without this call the writer could take its
        // saves for older ones.
        writer.PrepareNewGame();
        player.TriggerReady();
        state.gold = 7;
        saving.AppGoingToBackgroundSave();
        Assert.Equal(7, OnDisk().playerData.gold);
    }

    [Fact]
    public void A_game_that_goes_on_unsaved_is_told_of_once()
    {
        player.TriggerReady();
        for (var turn = 0; turn < 2; turn++)
        {
            blocks.Add(SaveBlockReason.Starting);
            // The waits add up to 0, 9999, 10000 and 15000 ms. The third save reaches 10 seconds
            // and is reported with skippedSaves=3; the fourth adds nothing, nor does the whole
            // second turn.
            foreach (var wait in (int[])[0, 9_999, 1, 5_000])
            {
                ticks += wait;
                saving.Save();
                Frames(2);
            }
            blocks.Lift(SaveBlockReason.Starting);
        }
        Assert.Equal([$"SaveSkippedLongSuspension suspendedSeconds=10 skippedSaves=3 secondsSinceLastWrite=-1 writesThisProcess=0 source={nameof(SaveGameService)}"], analytics.Events);
    }

    [Fact]
    public void Twenty_more_saves_within_seconds_are_too_many()
    {
        var rate = new SaveRateMonitor(clock);
        // Index 20 is the 21st save. Of 30 saves only that one is reported, and after 5 seconds
        // the count begins again, so 20 saves then pass unreported.
        Assert.Equal([20], TooMany(saves: 30));
        clock.Now += TimeSpan.FromSeconds(5);
        Assert.Equal([20], TooMany(saves: 21));
        clock.Now += TimeSpan.FromSeconds(5);
        Assert.Empty(TooMany(saves: 20));

        // ToList makes the calls once and at once. A lazy query would count further saves whenever
        // it was enumerated again.
        IEnumerable<int> TooMany(int saves) => Enumerable.Range(0, saves).Where(_ => rate.IsExcessive()).ToList();
    }

    /// <summary>
    /// Loads through the real reader from a copy of the disk, so the check covers the file format
    /// too. It throws if no save can be loaded.
    /// </summary>
    PlayerSaveData OnDisk() => new SaveFileReader(new(disk.Copy(), "saves", clock), new HeardAnalytics()).Load(out var save) ? save : throw new InvalidDataException();

    void Frames(int count)
    {
        for (; count > 0; count--) loop.Step(1 / 60f);
    }

    /// <summary>
    /// Steps a frame, then gives background threads 10 ms of real time, up to 6000 rounds or about
    /// a minute. A condition that already holds runs no frame.
    /// </summary>
    async Task Until(Func<bool> isDone)
    {
        for (var timeout = 6000; timeout > 0 && !isDone(); timeout--)
        {
            Frames(1);
            await Task.Delay(10);
        }
        Assert.True(isDone());
    }
}
