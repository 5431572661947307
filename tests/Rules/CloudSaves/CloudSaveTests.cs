/*
 * Runs the rules for uploading, comparing and restoring saves on simulated devices that share one
 * simulated cloud, a Sky. A test takes devices from Playing, Add or TwoDevices, lets them earn xp
 * with Play and lets simulated seconds go by with Pass. It then compares what the cloud holds,
 * what lies on the device's disk and what was reported to the analytics. The amounts of xp tell
 * the saves apart, so an expected number says which save has won. Connection, disk, clock and
 * stored objects are changed between the steps, so the order of the calls is part of each case.
 * Pack turns a save into the bytes that the game would store, and the linking tests use it too.
 */
using Backend.Users;
using Game.Cloud;
using Game.CloudSaves;
using Game.Saves;
using Game.Saves.Files;
using Tests.Analytics;
using Tests.Cloud;
using Xunit;

namespace Tests.CloudSaves;

public sealed class CloudSaveTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so no case sees the devices or stored saves
    /// of another one.
    /// </summary>
    readonly Sky sky = new();

    public void Dispose() => sky.Dispose();

    [Fact]
    public void Devices_left_to_chance_lose_nothing_and_keep_what_was_chosen()
    {
        // The seeds are fixed numbers, so the number of a schedule that fails names the case to
        // repeat.
        Schedule[] schedules = [.. Enumerable.Range(1, 100).Select(seed => new Schedule(seed))];
        // Run returns null when a schedule has gone well. Otherwise its text becomes the message
        // of the assertion.
        Assert.All(schedules, schedule => Assert.True(schedule.Run() is var error && error == null, error));
        // Without a schedule that had both a losing save and a choice, the hundred runs would pass
        // without having met the situation in question.
        Assert.Contains(schedules, schedule => schedule.Losers > 0 && schedule.Choices > 0);
    }

    [Fact]
    public void A_kingdom_whose_files_are_gone_comes_back()
    {
        var device = sky.Playing().Play(xp: 40).Pass();
        device.Disk.Files.Clear();
        Assert.Equal(40, device.Start().Data.playerXp);
        // Play earns 1 unless told otherwise, so 41 shows that the restored save is played on and
        // uploaded, where a new game would have 1.
        Assert.Equal(41, device.Play().Pass().InCloud!.playerData.playerXp);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_save_that_closing_writes_goes_up_too(bool isOverNetwork)
    {
        using var world = new Sky(isServed: isOverNetwork);
        // A save that isn't urgent waits for two minutes, and there is no Pass before Close. So
        // the 3 can arrive only if closing uploads what it has written.
        Assert.Equal(3, world.Playing().Play(xp: 3, isUrgent: false).Close().InCloud!.playerData.playerXp);
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("silent")]
    public void A_cloud_that_cannot_be_asked_is_not_taken_for_an_empty_one(string failure)
    {
        var device = sky.Playing();
        // Offline, the device has no connection from the start. In the silent case it is online,
        // and its line stops answering two seconds after it was switched on. Loading is left out
        // here because the test calls Load itself.
        device.GoOnline(failure != "offline").SwitchOn(shouldLoad: false);
        device.Pass(2).Line.IsSilent = failure == "silent";
        var gameData = device.Get<IGameDataManager>();
        // Offline is noticed at once, but a silent line has to be waited for, so that case gets 11
        // seconds.
        device.Do(gameData.Load).Pass(failure == "silent" ? 11 : 1);
        Assert.True(gameData.DidFinishLoading);
        // The status must stay Unknown, because "no answer" and "no save there" call for different
        // actions: a new game may begin only after the second.
        Assert.Equal(FileStatus.Unknown, device.Backend.StorageManager.Status);
    }

    [Fact]
    public void Ordinary_saves_wait_two_minutes_whatever_the_clock_says()
    {
        var device = sky.Playing().Play(isUrgent: false);
        // With the date a year back, a wait that is measured by the date would not end. The upload
        // must still come after 120 seconds: nothing after 100, the 1 after 20 more.
        sky.Clock.Now = sky.Clock.Now.AddYears(-1);
        Assert.Equal(0, device.Pass(100).InCloud!.playerData.playerXp);
        Assert.Equal(1, device.Pass(20).InCloud!.playerData.playerXp);

        // Replaces the time source of the uploader alone. Ten seconds of Pass are then enough,
        // though the wait is two minutes.
        device.Play(isUrgent: false).Get<CloudUploader>().Uptime = () => TimeSpan.MaxValue;               // the computer was asleep for a night, without any frames
        Assert.Equal(2, device.Pass(10).InCloud!.playerData.playerXp);
    }

    [Fact]
    public void A_save_during_an_upload_goes_up_with_the_next_and_one_that_the_disk_refuses_goes_up_too()
    {
        // One frame lets the upload of the first save begin without ending it, so the next save
        // falls into a running upload.
        var device = sky.Playing().Play().Frames(1);
        device.Disk.IsFull = true;
        // The disk refuses the save with 1 + 5 = 6, so the upload must take it from memory.
        Assert.Equal(6, device.Play(xp: 5).Pass().InCloud!.playerData.playerXp);
        // The counter in the metadata must belong to the same save as the bytes, also when two
        // saves follow each other this closely.
        Assert.Equal($"{device.InCloud!.savesCounter}", sky.World.Store.FindObject(device.SavePath)!.Custom["saves_counter"]);
        // The file still has the 1 from before the disk was full, so a refused write doesn't
        // damage the last good save.
        Assert.Equal(1, SaveCodec.Decode(device.SaveFile).playerData.playerXp);
    }

    [Fact]
    public void Uploads_without_an_answer_end_and_rest_longer_each_time()
    {
        var device = sky.Playing();
        device.Line.IsSilent = true;
        // The rests of 20, 40, 80, 160 and 300 seconds make 600, and seven minutes are left for
        // the attempts that wait in vain.
        device.Play().Pass(7 * 60 + 20 + 40 + 80 + 160 + 300);
        // The rest doubles from 20 on. After 160 it would be 320, but it is capped at 300 and
        // stays there.
        Assert.Equal(["20", "40", "80", "160", "300", "300"],
            device.Analytics.Events.Where(line => line.StartsWith("SaveUploadCooldownSkip")).Select(line => line.Split("WindowSeconds=")[1].Split(' ')[0]));
        Assert.Single(device.Analytics.Events, line => line.StartsWith("CloudSaveUploadSkippedMetadataUnavailable"));

        device.Line.IsSilent = false;
        // 310 seconds outlast the longest rest of 300, so the next attempt is due even if a rest
        // has just begun.
        Assert.Equal(1, device.Pass(310).InCloud!.playerData.playerXp);
    }

    [Fact]
    public void Uploads_that_are_held_back_for_long_are_told_once_and_so_is_their_end()
    {
        var device = sky.Playing();
        var signals = device.Get<global::Infrastructure.Signals.IProjectContextSignalBus>();
        // Assert.Collection demands exactly the two listed events in this order, so those of the
        // start have to go first.
        device.Analytics.Events.Clear();
        // The stall is reported after 120 seconds and must not be repeated in the other 280.
        device.Do(() => signals.TryFire(new ToggleCloudSaveUploadSignal(false))).Play().Pass(400);
        device.Do(() => signals.TryFire(new ToggleCloudSaveUploadSignal(true))).Pass();
        Assert.Collection(device.Analytics.Events,
            line => Assert.StartsWith("SaveUploadStalled skipReason=UploadDisabled stage=none secondsElapsed=120", line),
            line => Assert.StartsWith("SaveUploadStallEnded skipReason=UploadDisabled outcome=unblocked", line));
    }

    /// The other device has saved more often, but earned less, so its values alone would be older.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_save_that_the_counters_choose_stays_chosen_and_the_other_is_kept(bool whileRunning)
    {
        // The device here gets 100 xp with one save, the other one 9 xp with nine saves. The
        // number of saves decides, so 9 must win.
        var (here, there) = TwoDevices();
        here.GoOnline(false).Play(xp: 100);
        for (var i = 0; i < 9; i++) there.Play();
        there.Pass();

        // A running device learns of the newer save when it wants to upload, and asks for a
        // restart. A killed one learns of it at its next start.
        if (whileRunning) Assert.Equal(["Cloud.RestartNewerSave"], here.GoOnline(true).Pass().LastWords);
        else here.Kill();
        // After the choice in the running game, the device starts offline, so the 9 must already
        // be on its disk. The killed one needs the connection to get it.
        Assert.Equal(9, here.GoOnline(!whileRunning).Start().Data.playerXp);
        Assert.Equal(9, here.GoOnline(true).Start().InCloud!.playerData.playerXp);
        // The save that lost must still be on the disk under another name, complete with its 100
        // xp.
        Assert.Contains(here.Disk.Files, file => file.Key.Contains(".replaced-") && SaveCodec.Decode(file.Value).playerData.playerXp == 100);
        // One report for two starts shows that the second start doesn't weigh the two saves
        // against each other again.
        Assert.Single(here.Analytics.Events, line => line.StartsWith("SaveDataComparison Subject=PlayerXp"));
    }

    [Fact]
    public void What_another_device_has_left_is_copied_with_its_own_metadata_before_it_is_overwritten()
    {
        var (here, there) = TwoDevices();
        there.Start().Play(xp: 7).Pass();
        // Nine saves outnumber the single one of the other device, so this upload goes through and
        // overwrites the 7 with 9 * 2 = 18.
        for (var i = 0; i < 9; i++) here.Play(xp: 2);
        Assert.Equal(18, here.Pass().InCloud!.playerData.playerXp);

        var copy = sky.World.Store.Versions($"UserSaveFiles/{here.UserId}").First(version => version.Path.EndsWith("_data.sdm"));
        Assert.Equal(7, SaveCodec.Decode(copy.Bytes).playerData.playerXp);
        // The metadata of the copy must be those of the save with 7 xp. Those of the upload that
        // displaces it would say 18.
        Assert.Equal("7", sky.World.Store.FindObject(copy.Path)!.Custom["player_xp"]);
    }

    [Fact]
    public void The_support_gets_the_save_and_the_battle_it_was_asked_about()
    {
        var (here, _) = TwoDevices();
        var nothing = new Dictionary<string, string>();

        Assert.True(here.Run(() => here.Backend.StorageManager.UploadSupportSaveFile([1], nothing)));
        Assert.True(here.Run(() => here.Backend.StorageManager.UploadBattleSaveFile([2], nothing)));
    }

    [Fact]
    public void An_upload_is_given_up_when_another_device_writes_between_comparison_and_write()
    {
        var (here, there) = TwoDevices();
        // Steps frame by frame until the upload has compared the saves but not yet written its
        // own. The loop ends only if a frame ends in this stage, so the stage has to last that
        // long.
        for (var i = 0; i < 9; i++) here.Play();
        while (here.Backend.StorageManager.CurrentSaveUploadStage != SaveUploadStage.DifferentDeviceBackup) here.Frames(1);
        // 20 * 5 = 100 xp arrive in the gap. The upload that was compared with the older state
        // would replace them by 9 if it didn't look again before writing.
        for (var i = 0; i < 20; i++) there.Play(xp: 5);
        there.Pass();

        Assert.Equal(100, here.Pass().InCloud!.playerData.playerXp);
        Assert.Contains(here.Analytics.Events, line => line.StartsWith("SaveUploadAbortedCloudChanged reason=AbortCloudChanged"));
    }

    /// <summary>
    /// The last column tells which save is on the disk afterwards: 0 is the device's own, 50 the
    /// one from the cloud.
    /// </summary>
    [Theory]
    [InlineData("newer program", true, "update", 0)]
    [InlineData("newer program", false, "update", 0)]
    [InlineData("damaged", true, null, 0)]
    [InlineData("damaged", false, null, 0)]
    [InlineData("not playable", true, null, 0)]
    [InlineData("not playable", false, null, 0)]
    [InlineData("other metadata", true, null, 0)]
    [InlineData("forced", true, "General.SupportSaveDetected", 0)]
    [InlineData("forced", false, null, 50)]
    [InlineData("older program", false, null, 50)]
    public void A_strange_cloud_save(string kind, bool whileRunning, string? lastWord, int xpOnDisk)
    {
        var device = sky.Playing();
        // A counter of 30 makes the strange save look newer than the device's own. The forced one
        // has 1, so that its flag and not its counter has to bring it in.
        var save = device.InCloud!;
        (save.playerData.playerXp, save.savesCounter) = (50, kind == "forced" ? 1 : 30);
        save.version = kind switch { "newer program" => "99.0.0", "older program" => "0.9.0", _ => save.version };
        // A character of level 0 can be decoded but not played, so this case gets past the
        // decoding that stops the damaged one.
        if (kind == "not playable") save.playerData.characters[0].level = 0;
        // Taken after the changes above, so that metadata and save agree until a case below sets
        // them apart on purpose.
        var metaData = FirebaseStorageManager.GetMetaData(save);
        // Another uploader, or the device could take the save for its own last upload.
        metaData["device_guid"] = "another";
        if (kind == "other metadata") metaData["gold"] = "5";
        // The xp in the metadata contradicts the save, which must not stop a forced one, although
        // a wrong value for gold stops an ordinary one.
        if (kind == "forced") (metaData["shouldForceLoadSupport"], metaData["player_xp"]) = ("true", "-1");
        byte[] bytes = kind == "damaged" ? [1, 2, 3] : Pack(save), room = bytes;
        var path = device.SavePath;
        sky.World.Transact(() => sky.World.Store.PutObject(path, room, metaData));

        // Look lets the running game ask the cloud, while Start goes through the loading of a new
        // session.
        _ = whileRunning ? device.Look().Pass() : device.Start();
        Assert.Equal(lastWord, device.LastWords.SingleOrDefault());
        Assert.Equal(xpOnDisk, SaveCodec.Decode(device.SaveFile).playerData.playerXp);
        // A save that isn't taken must stay in the cloud byte for byte, so that a newer program or
        // the support can still use it.
        if (xpOnDisk == 0) Assert.Equal(bytes, sky.World.Store.ReadObject(path));
        // Saving is off until the update, as this program's saves could otherwise displace the
        // newer one.
        if (lastWord == "update") Assert.False(device.Get<SaveBlockReasonTracker>().IsSavingEnabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_older_version_can_be_made_the_kingdom_again(bool isAllElseLost)
    {
        var device = sky.Playing().Play(xp: 40).Pass();
        var (store, user, path) = (sky.World.Store, device.UserId, device.SavePath);
        // The generation names the version with 40 xp, which the next upload displaces with 45.
        var generation = store.FindObject(path)!.Generation;
        device.Play(xp: 5).Pass();
        if (isAllElseLost)
        {
            // The metadata stay those of the good save, so the damage shows only when the bytes
            // are read.
            sky.World.Transact(() => store.PutObject(path, [1, 2, 3], store.FindObject(path)!.Custom));
            device.Disk.Files.Clear();
            Assert.Null(device.Start().Player);                   // the damaged save isn't replaced by a new game
        }

        // No version has this generation, so the restoration must refuse.
        Assert.False(sky.World.Transact(() => store.RestoreSave(user, generation + 9)));
        Assert.True(sky.World.Transact(() => store.RestoreSave(user, generation)));
        // The 40 must win although the device may still have the later save with 45 on its disk.
        Assert.Equal(40, device.Start().Data.playerXp);
        Assert.Equal(41, device.Play().Pass().Start().InCloud!.playerData.playerXp);
    }

    /// The other save has 5 of each value.
    [Theory]
    [InlineData(4, 9, 9, 9, MetadataEquality.Older, "Purchases Version")]
    [InlineData(5, 6, 0, 0, MetadataEquality.Newer, "PlayerXp Version")]
    [InlineData(5, 5, 9, 4, MetadataEquality.Older, "Gold SavesCounter Version")]
    [InlineData(5, 5, 9, 5, MetadataEquality.Newer, "Gold Version")]
    [InlineData(5, 5, 5, 5, MetadataEquality.Equal, "")]
    public void Purchases_count_before_experience_and_the_counter_before_gold(int purchases, int xp, int gold, int counter, MetadataEquality result, string text)
    {
        var analytics = new HeardAnalytics();
        // The result describes the second save. With gold 9 and counter 4 against 5 and 5 it is
        // Older, because the counter comes first. With equal counters, the 9 makes it Newer.
        Assert.Equal(result, SaveSyncUtils.CompareSaveDatas(new(5, 0, 5, 0, 0, 0, 0, 5, 5, "1.0"), new(purchases, 0, xp, 0, 0, 0, 0, gold, counter, "1.0"), analytics));
        // Takes the value after "Subject=" from each event. A difference in xp isn't reported once
        // the purchases have decided.
        Assert.Equal(text, string.Join(' ', analytics.Events.Select(line => line.Split(' ', '=')[2])));
    }

    [Fact]
    public void A_young_game_does_not_overwrite_the_grown_one_of_the_same_device()
    {
        var device = sky.Playing();
        // Keeps the files of the game that has just begun, to put them back after 60 more saves.
        var young = device.Disk.Files.ToArray();
        for (var i = 0; i < 60; i++) device.Play();
        device.Pass().Disk.Files.Clear();
        foreach (var (path, bytes) in young) device.Disk.Files[path] = bytes;

        // The offline start makes the device play the young save, since with a connection it would
        // take the 60 at once. The upload that follows must then be blocked.
        Assert.Equal(60, device.GoOnline(false).Start().GoOnline(true).Pass(15).InCloud!.playerData.playerXp);
        Assert.Single(device.Analytics.Events, line => line.StartsWith("RegressedSaveUploadBlocked"));
        Assert.Equal(60, device.Start().Data.playerXp);
    }

    /// <summary>
    /// The columns give the remote counter before the local one, but the call takes the local one
    /// first. Both are measured against 10: B with 15 is ahead if the local counter is 10 and has
    /// diverged if it is 12. A remote counter of 8 lies before the common save and proves nothing.
    /// </summary>
    [Theory]
    [InlineData("B", 15, 10, CloudSyncState.CloudAhead)]
    [InlineData("B", 15, 12, CloudSyncState.Diverged)]
    [InlineData("B", 15, 9, CloudSyncState.CloudAhead)]
    [InlineData("B", 8, 9, CloudSyncState.Unknown)]
    [InlineData("A", 10, 10, CloudSyncState.CloudUnchanged)]
    [InlineData("A", 10, 9, CloudSyncState.Unknown)]
    [InlineData("mine", 15, 10, CloudSyncState.Unknown)]
    public void Who_has_played_since_save_10_of_device_A(string uploader, int remote, int local, CloudSyncState expected) =>
        Assert.Equal(expected, LastSyncedSaveStore.ClassifyAgainstSyncBase(new("A", 10), "mine", uploader, local, remote));

    [Fact]
    public void Deleting_the_account_needs_the_cloud_and_leaves_only_a_backup()
    {
        var (device, other) = (sky.Playing(linkedAs: "Ansa"), sky.Playing());
        var (user, gameData) = (device.UserId, device.Get<IGameDataManager>());
        // A deletion without the cloud must fail as a whole: the game goes on, and the next line
        // can still save.
        Assert.False(device.GoOnline(false).Run(gameData.DeleteAccount));
        Assert.Equal(3, SaveCodec.Decode(device.Play(xp: 3).SaveFile).playerData.playerXp);

        Assert.True(device.GoOnline(true).Frames(2).Run(gameData.DeleteAccount));
        // Playing on after the deletion must bring back neither the files nor the save in the
        // cloud.
        device.Play().Pass();
        Assert.Empty(device.Disk.Files);
        Assert.False(device.Settings.Has("userid"));
        Assert.Equal("backup.sdm", Assert.Single(sky.World.Store.Versions($"UserSaveFiles/{user}")).FileName);
        Assert.Null(sky.World.Store.Read($"users/{user}"));
        Assert.Empty(other.Run(other.Cloud.KnownNames));
        // The second player shares the world but not the account, so the deletion must not touch
        // this save.
        Assert.NotNull(other.InCloud);
        Assert.Equal(FirebaseStates.WaitingForAuthChoice, device.Backend.Status);

        // the restored save can be undone
        Assert.True(sky.World.Transact(() => sky.World.Store.RestoreSave(other.UserId, 1, "backup.sdm", fromUser: user)));
        // The 3 xp were earned just before the deletion, so the backup holds the last state and
        // fits another account too.
        Assert.Equal(3, other.Start().Data.playerXp);
    }

    /// Two devices with the same save, which the first one has uploaded last.
    (Device, Device) TwoDevices()
    {
        var (first, second) = (sky.Playing(linkedAs: "Ansa"), sky.Add());
        // The name has to be set before Start, which signs in with it and fetches the save of that
        // account.
        second.Name = "Ansa";
        second.Start();
        return (first.Start(), second);
    }

    public static byte[] Pack(PlayerSaveData save)
    {
        using var snapshot = new SaveSnapshot(save);
        byte[] room = [];
        // ToArray copies the result before the snapshot is disposed, so the bytes depend neither
        // on it nor on the buffer.
        return SaveCodec.Compress(snapshot.Record, ref room).ToArray();
    }
}
