/*
 * Checks which account a device ends up with when it connects under a name, and which save
 * survives when device and account have one each. A test brings the devices of a Sky into such a
 * situation, connects, and answers the question through CloudConflictViewModel, or leaves it open
 * by cancelling or by stopping the device. Most then start the device again, because a decision
 * has to hold across a restart. The two saves differ in their xp, often 4 and 80, so the number
 * shows which one is meant. BeginAnew and ConnectAsNobody prepare the saves that don't know their
 * account.
 */
using System.Security.Cryptography;
using Game.CloudSaves;
using Game.CloudSaves.Linking;
using Game.Saves;
using Game.Saves.Files;
using Game.Wording;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Tests.Cloud;
using Xunit;
using static Game.CloudSaves.Linking.LinkWithCloudProviderResult;

namespace Tests.CloudSaves;

public sealed class LinkingTests : IDisposable
{
    /// <summary>
    /// Serves the tests that need no server. Those that run over the network, or need a second
    /// world, create their own Sky.
    /// </summary>
    readonly Sky sky = new();

    public void Dispose() => sky.Dispose();

    /// "Ansa" is the name of another user, "Mine" that of this device, and "Free" is unused.
    [Theory]
    [InlineData(true, "Mine", false, "", Success, "same", "linkType=alreadyLinked")]
    [InlineData(true, "Free", false, "", Success, "same", "linkType=existing")]
    [InlineData(true, "Ansa", true, "", SuccessSwitchedFirebaseAccount, "other", "linkType=signedInToExisting")]
    [InlineData(true, "Ansa", false, "other", SuccessSwitchedToSaveOwner, "other", "LinkWithCloudKeptSaveOwnerLink")]
    [InlineData(true, "Ansa", false, "stranger", CredentialOwnedByOtherAccount, "same", "LinkWithCloudKeptOtherAccountLink")]
    [InlineData(true, "Ansa", false, "", CredentialOwnedByOtherAccount, "same", "LinkWithCloudKeptOtherAccountLink")]
    [InlineData(false, "Ansa", false, "other", Success, "other", "linkType=new")]
    [InlineData(false, "Ansa", true, "stranger", CredentialOwnedByOtherAccount, "same", "saveOwnerUid=stranger")]
    [InlineData(false, "Free", true, "stranger", Failure, "same", "reason=Credential owner lookup failed")]
    [InlineData(false, "Ansa", false, "", Success, "other", "linkType=new")]
    [InlineData(false, "Free", false, "", Success, "new", "linkType=new")]
    [InlineData(true, "", true, "", Failure, "same", "reason=Credential is null")]
    public void With_which_account_the_game_goes_on(bool isSignedIn, string name, bool maySwitch, string owner, LinkWithCloudProviderResult result, string user, string text)
    {
        var device = isSignedIn ? sky.Playing(linkedAs: name == "Mine" ? name : null) : sky.Add();
        if (!isSignedIn) device.SwitchOn(shouldLoad: false);
        // The user is read before the other device exists, as a tuple is evaluated from left to
        // right. Without a sign-in it is null, so "same" then means that there is still no user.
        var (before, other) = (device.Pass().Backend.UserId, sky.Playing(linkedAs: "Ansa").UserId);
        // Signs in with the provider alone. Which account of the game belongs to the name is
        // decided by Link below.
        device.Run(() => device.Cloud.SignIn(name));
        // The owners are the users that the save on the device is said to belong to. With "other",
        // the true owner of the name is one of two, so the whole list counts.
        string[] owners = owner switch { "" => [], "other" => [other, "stranger"], _ => [owner] };

        // Without a name there is no code and so no credential, which Link has to report as a
        // failure and not as an exception.
        Assert.Equal(result, device.Run(() => device.Get<CloudAccountLinker>().Link(
            async () => await device.Cloud.RequestAuthorizationCode() is { } code ? new(IPlayerAccount.ProviderId, code) : null,
            shouldUnlinkPreviousAccount: true, maySwitch, owners)));
        // Whatever the outcome, the name must still lead to an account, or its kingdom could no
        // longer be found.
        Assert.NotEmpty(sky.World.Store.ChildrenBy("accounts", "platformName", "\"Ansa\""));
        // Neither the user from before nor the owner of "Ansa" means that a new account was made.
        Assert.Equal(user, device.Backend.UserId == before ? "same" : device.UserId == other ? "other" : "new");
        // The owner is remembered just for the refusal, where the caller may need to say whose
        // name it is.
        Assert.Equal(result == CredentialOwnedByOtherAccount ? other : null, device.Backend.LastForeignCredentialOwnerUid);
        Assert.Contains(device.Analytics.Events, line => line.Contains(text));
    }

    /// <summary>
    /// "Ansa" leads to a kingdom and needs no consent. "Anssa" is unused and may be a slip of the
    /// pen, so a new account needs a yes, with or without a save on the device.
    /// </summary>
    [Theory]
    [InlineData("Ansa", false, false, true)]
    [InlineData("Anssa", false, false, false)]
    [InlineData("Anssa", true, false, true)]
    [InlineData("Anssa", false, true, false)]
    [InlineData("Anssa", true, true, true)]
    public void Who_looks_for_a_kingdom_gets_a_free_name_only_with_a_yes(string name, bool isWanted, bool hasSave, bool isSignedIn)
    {
        var save = sky.Playing(linkedAs: "Ansa").InCloud!;
        var device = sky.Add();
        // Without its former users the save belongs to nobody, so the device can't be signed in
        // through it.
        save.playerData.userIDsHistory.Clear();
        if (hasSave) device.SaveFile = CloudSaveTests.Pack(save);
        device.WantsNewKingdom = isWanted;
        device.SwitchOn(shouldLoad: false);
        device.Pass().Connect(name, maySwitch: true).Pass();
        // The message is empty in the refused cases too: a player who says no hasn't met an error.
        Assert.Equal((isSignedIn, ""), (device.Backend.IsAuthenticated, device.LinkState!.errorMessage));
    }

    /// <summary>
    /// The first case uses a fresh code twice, and the second use must fail. The other one uses it
    /// once, but after 61 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(61, 1)]
    public void A_code_holds_once_and_for_a_minute(int secondsLater, int uses)
    {
        var device = sky.Playing(linkedAs: "Ansa");
        var credential = new CloudCredential(IPlayerAccount.ProviderId, device.Run(device.Cloud.RequestAuthorizationCode)!);
        sky.Clock.Now = sky.Clock.Now.AddSeconds(secondsLater);
        // This use succeeds and spends the code, so the same call must throw in the next line.
        if (uses == 2) Assert.Equal(device.UserId, device.Run(() => device.Cloud.FindOwner(credential)));
        Assert.Throws<CloudException>(() => device.Run(() => device.Cloud.FindOwner(credential)));
    }

    /// <summary>
    /// The user's id in the save is enough to sign in as long as no name is linked. With a name in
    /// the same world, the device has to wait for that name. In another world the name isn't known,
    /// so the id counts again.
    /// </summary>
    [Theory]
    [InlineData(null, false, true)]
    [InlineData("Ansa", false, false)]
    [InlineData("Ansa", true, true)]
    public void The_owner_of_a_save_is_signed_in_unless_a_name_leads_to_them(string? linkedAs, bool isAnotherWorld, bool isSignedIn)
    {
        using var elsewhere = new Sky();
        var (old, fresh) = (sky.Playing(linkedAs: linkedAs).Play(), (isAnotherWorld ? elsewhere : sky).Add());
        // The new device gets everything that the old one had on its disk, as if the folder had
        // been copied.
        foreach (var (path, bytes) in old.Disk.Files) fresh.Disk.Files[path] = bytes;
        fresh.SwitchOn(shouldLoad: false);
        // The guard holds back exactly the sign-in that the next line expects to be missing.
        fresh.Pass().Do(() => Assert.Equal(!isSignedIn, fresh.Get<IRestoredSaveGuard>().IsGuardingSignIn));
        Assert.Equal(isSignedIn ? old.UserId : null, fresh.Backend.UserId);
    }

    [Fact]
    public void The_kingdom_of_a_deleted_account_goes_on_under_a_free_name_and_takes_no_other_ones_place_unasked()
    {
        var (old, other, device) = (sky.Playing(linkedAs: "Ansa").Play(xp: 80), sky.Playing(linkedAs: "Rowan").Play(xp: 5).Pass(), sky.Add());
        foreach (var (path, bytes) in old.Disk.Files) device.Disk.Files[path] = bytes;
        // Marks the user of the copied save as deleted. The guard must then let go, since there is
        // no account left to wait for.
        device.Settings.SetString(ISaveOwners.DeletedUserSetting, old.UserId);
        device.SwitchOn(shouldLoad: false);
        device.Pass().Do(() => Assert.False(device.Get<IRestoredSaveGuard>().IsGuardingSignIn));
        device.Connect("Rowan", maySwitch: true).Pass();
        // "Rowan" belongs to a kingdom with 5 xp, so the 80 may not go there without an answer.
        Assert.Equal((80, 5), (device.Conflict?.localSaveData.playerData.playerXp, other.InCloud!.playerData.playerXp));

        device.Run(device.Get<CloudConflictViewModel>().Cancel);
        // No one uses "Mabel", so the kingdom can move in there without a question.
        device.Connect("Mabel", maySwitch: true).Pass();
        Assert.Equal(new(CloudSyncConnectionState.JustBecameConnected), device.LinkState);
    }

    [Theory]
    [InlineData("cancelled")]
    [InlineData("silent")]
    [InlineData("silent since the start")]
    [InlineData("offline")]
    [InlineData("taken")]
    public void A_connect_that_fails_says_so_unless_the_player_gave_up_and_uploads_go_on(string failure)
    {
        // Makes "Ansa" a name with an owner, which the case "taken" needs.
        sky.Playing(linkedAs: "Ansa");
        var device = sky.Playing().GoOnline(failure != "offline");
        // Switched on again without loading, the device has not finished signing in when its line
        // falls silent.
        if (failure == "silent since the start") device.SwitchOn(shouldLoad: false);
        device.Line.IsSilent = failure.StartsWith("silent");
        // No name means that the player closed the dialog. The device that has been silent since
        // the start gets 65 seconds, because the sign-in has to give up before the connecting can.
        device.Connect(failure == "cancelled" ? null : "Ansa").Pass(failure == "silent since the start" ? 65 : 15);

        var expected = failure switch
        {
            "cancelled" => "",
            "offline" or "silent" or "silent since the start" => GameConsts.Cloud.NoInternetConnection,
            "taken" => GameConsts.Cloud.ProviderLinkedToOtherAccount,
            _ => GameConsts.Cloud.ProviderLinkingFailed,
        };
        // Giving up leaves an empty message, as the player knows about it. The other cases have to
        // name their reason.
        Assert.Equal(new(CloudSyncConnectionState.NotConnected, expected), device.LinkState);
        device.Line.IsSilent = false;
        // The case that was switched on without loading has no player yet, so it needs a full
        // start before it can play.
        if (device.Player is null) device.Start();
        // A failed connect must not leave the uploads blocked: the 1 arrives as soon as the line
        // answers.
        Assert.Equal(1, device.GoOnline(true).Play().Pass().InCloud!.playerData.playerXp);
    }

    [Fact]
    public void A_name_that_is_given_up_is_free_for_another_kingdom()
    {
        var (first, second) = (sky.Playing(linkedAs: "Ansa"), sky.Playing());
        // Connecting again under the name that the device already has must not stop its uploads.
        Assert.Equal(1, first.Connect("Ansa").Play().Pass().InCloud!.playerData.playerXp);     // the dialog about the conflict stays open
        first.Do(first.Get<ICloudConnectionViewModel>().Disconnect).Pass();
        Assert.Equal(CloudSyncConnectionState.NotConnected, first.LinkState!.connectionState);
        // The second kingdom gets the name without a question, so disconnecting has released it in
        // the cloud and not just on the first device.
        Assert.Equal(CloudSyncConnectionState.JustBecameConnected, second.Connect("ansa").Pass().LinkState!.connectionState);
    }

    /// <summary>
    /// The local kingdom has 4 xp and earns 1 while the question is open, so 5 stands for it and 80
    /// for the other. "local, killed" has to end like "local", and "killed" like "cancel".
    /// </summary>
    [Theory]
    [InlineData("local", 5, true)]
    [InlineData("local, killed", 5, true)]
    [InlineData("cloud", 80, true)]
    [InlineData("cancel", 5, false)]
    [InlineData("killed", 5, false)]
    public void Between_two_kingdoms_the_player_chooses(string choice, int xp, bool isSwitched)
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa").Play(xp: 80).Pass(), sky.Playing().Play(xp: 4).Pass());
        // Both are read before connecting, because afterwards the device may have the other user.
        var (own, before) = (device.UserId, other.InCloud!.savesCounter);
        device.Data.guildItemData = new() { guildId = "larks" };
        // 130 seconds are longer than the two minutes that an ordinary save waits. An upload would
        // be due by now if the open question didn't hold it back.
        device.Connect("Ansa", maySwitch: true).Pass().Play().Pass(130);
        // An unchanged counter shows that nothing was written to the other account before the
        // answer.
        Assert.Equal(before, other.InCloud!.savesCounter);

        var viewModel = device.Get<CloudConflictViewModel>();
        // Begin starts the solution without waiting for its end. In "local, killed" no Pass
        // follows, so the next start has to finish what was begun.
        if (choice == "cancel") Assert.True(device.Run(viewModel.Cancel));
        else if (choice != "killed") _ = device.Begin(() => viewModel.HandleConflictResolution(device.Conflict!, useLocal: choice != "cloud"));
        if (!choice.EndsWith("killed"))
        {
            device.Pass();
            Assert.Equal(choice == "cancel" ? [] : ["Cloud.RestartRequired"], device.LastWords);      // guild and messages are still those of the other user
        }

        Assert.Equal(xp, device.Start().Data.playerXp);
        // The guild belongs to the user and not to the save, so it must go with a change of
        // account, even if the local kingdom is kept.
        Assert.Equal(isSwitched ? null : "larks", device.Data.guildItemData?.guildId);
        Assert.Equal(isSwitched ? other.UserId : own, device.UserId);
        // The save has to know its new user, or the next start would take it for that of somebody
        // else.
        Assert.Equal(isSwitched, device.Data.userIDsHistory.Contains(other.UserId));
        // The device that was there first has to accept the choice: after "local" it also gets 5,
        // although it had 80.
        Assert.Equal(isSwitched ? xp : 80, other.Play(xp: 0).Pass().Start().Data.playerXp);
        Assert.True(other.Get<ICloudLinkProvider>().IsCloudSyncEnabled);
    }

    /// A game that began without a connection has a save without a user.
    [Theory]
    [InlineData("local", false)]
    [InlineData("cloud", false)]
    [InlineData("cancel", false)]
    [InlineData("cancel", true)]
    [InlineData("killed", false)]
    [InlineData("killed", true)]
    public void A_kingdom_of_nobody_and_a_named_one_meet_only_with_a_question(string choice, bool isOverNetwork)
    {
        using var world = new Sky(isServed: isOverNetwork);
        var other = world.Playing(linkedAs: "Ansa").Play(xp: 80).Pass();
        var device = ConnectAsNobody(world, other.InCloud!);
        // There is no player as long as the question is open, so nothing can be earned or saved in
        // a kingdom that may be dropped.
        Assert.Equal((4, 80, null), (device.Conflict?.localSaveData.playerData.playerXp, device.Conflict?.cloudSaveData.playerData.playerXp, device.Player));

        var viewModel = device.Get<CloudConflictViewModel>();
        if (choice == "cancel")
        {
            Assert.True(device.Run(viewModel.Cancel));
            // Cancelling signs out again. With the sign-in kept, the save of nobody would belong
            // to the named account.
            Assert.False(device.Backend.IsAuthenticated);
        }
        else if (choice != "killed") Assert.True(device.Run(() => viewModel.HandleConflictResolution(device.Conflict!, useLocal: choice == "local")));
        // Without the name, the next start shows what was stored. With it, the device would
        // connect again and ask anew.
        device.Name = null;
        var isJoined = choice is "local" or "cloud";

        Assert.Equal(choice == "cloud" ? 80 : 4, device.Start().Data.playerXp);
        // After either choice both devices share an account. Cancelled or killed, the device must
        // not have it.
        Assert.Equal(isJoined, device.UserId == other.UserId);
        Assert.Equal(choice == "local" ? 4 : 80, other.Start().Data.playerXp);
    }

    /// The save was lost while the server was off, and the player began a new game. Cancelling the dialog or connecting later must not select a save.
    [Theory]
    [InlineData("local", 4, 80)]
    [InlineData("local", 80, 4)]
    [InlineData("cloud", 4, 80)]
    [InlineData("cloud", 80, 4)]
    [InlineData("cancel", 4, 80)]
    [InlineData("killed", 80, 4)]
    [InlineData("offline", 80, 4)]
    public void A_kingdom_begun_anew_meets_that_of_its_own_account_only_with_a_question(string choice, int xp, int xpInCloud)
    {
        using var world = new Sky(isServed: choice != "offline");
        // The cloud gets its save first, because BeginAnew derives the new game from it.
        var device = world.Playing().Play(xpInCloud).Pass();
        var user = device.UserId;
        BeginAnew(device, xp);
        // Offline, the new game is loaded without any comparison. When the connection returns, 130
        // seconds of play must still not overwrite the save in the cloud.
        if (choice == "offline")
        {
            device.GoOnline(false).Start().GoOnline(true).Play(xp: 0).Pass(130);
            Assert.Equal(xpInCloud, device.InCloud!.playerData.playerXp);
        }
        device.SwitchOn();
        device.Pass(20);
        // The larger number is on the device in some rows and in the cloud in others, and the
        // question must come in both. So neither xp nor counter may decide.
        Assert.Equal((xp, xpInCloud, null), (device.Conflict?.localSaveData.playerData.playerXp, device.Conflict?.cloudSaveData.playerData.playerXp, device.Player));
        var viewModel = device.Get<CloudConflictViewModel>();
        if (choice == "cancel")
        {
            Assert.True(device.Run(viewModel.Cancel));
            // After cancelling, the game goes on with the local save, but more than two minutes of
            // waiting must not upload it.
            device.Pass().Play(xp: 0).Pass(130);
            Assert.Equal((xp, xpInCloud), (device.Data.playerXp, device.InCloud!.playerData.playerXp));
        }
        else if (choice is "local" or "cloud") Assert.True(device.Run(() => viewModel.HandleConflictResolution(device.Conflict!, useLocal: choice == "local")));

        // The second start shows whether the answer was remembered. Cancelling isn't an answer, so
        // the question must return.
        device.SwitchOn();
        device.Pass(20);
        var isOpen = choice is not ("local" or "cloud");
        Assert.Equal(isOpen, device.Conflict != null);
        if (isOpen) return;
        var stays = choice == "local" ? xp : xpInCloud;
        // A decision ends the difference: device and cloud have the chosen save, and the account
        // is still the same one.
        Assert.Equal((stays, stays, user), (device.Data.playerXp, device.InCloud!.playerData.playerXp, device.UserId));
    }

    /// Without the lost sign-in, there is no previous account to return to.
    [Fact]
    public void Who_signs_in_to_the_own_account_again_and_chooses_neither_kingdom_plays_on()
    {
        using var world = new Sky(isServed: true);
        var device = world.Playing(linkedAs: "Ansa").Play(xp: 80).Pass();
        // With the sign-in lost as well, the device reaches its account again only through the
        // name "Ansa".
        BeginAnew(device, xp: 4, isSignInLost: true);
        device.SwitchOn();
        Assert.True(device.Pass(20).Run(device.Get<CloudConflictViewModel>().Cancel));
        // Cancelling must neither stop the game nor bring the 4 into the cloud.
        Assert.Equal((4, 80), (device.Pass(20).Data.playerXp, device.InCloud!.playerData.playerXp));
        device.SwitchOn();
        // The two saves still differ, so the next start has to ask again.
        Assert.NotNull(device.Pass(20).Conflict);
    }

    [Fact]
    public void A_chosen_kingdom_stays_when_the_server_is_restored_from_a_copy_with_the_other_one()
    {
        var device = sky.Playing().Play(xp: 80).Pass();
        // Read before the choice replaces it: this is the save with 80 xp that the restored server
        // will have again.
        var (path, bytes, metaData) = (device.SavePath, sky.World.Store.ReadObject(device.SavePath)!, sky.World.Store.FindObject(device.SavePath)!.Custom);
        BeginAnew(device, xp: 4);
        device.SwitchOn();
        Assert.True(device.Pass(20).Run(() => device.Get<CloudConflictViewModel>().HandleConflictResolution(device.Conflict!, useLocal: true)));
        Assert.Equal(4, device.Pass(20).InCloud!.playerData.playerXp);

        // Puts the rejected save back with its old metadata, as a restored copy of the server
        // would.
        sky.Transact(() => sky.World.Store.PutObject(path, bytes, metaData));
        // The device must remember which save was given up, or the 80 would come back without a
        // question.
        Assert.Equal(4, device.Start().Data.playerXp);
    }

    [Theory]
    [InlineData("not asked yet")]
    [InlineData("cancelled")]
    public void An_account_is_deleted_only_after_the_choice_between_its_two_kingdoms(string question)
    {
        var device = sky.Playing().Play(xp: 80).Pass();
        BeginAnew(device, xp: 4);
        // Started offline, the device hasn't seen the save in the cloud, so no question has come
        // up yet.
        if (question == "not asked yet") device.GoOnline(false).Start().GoOnline(true);
        else
        {
            device.SwitchOn();
            Assert.True(device.Pass(20).Run(device.Get<CloudConflictViewModel>().Cancel));
        }
        // The deletion is refused and raises the question instead, since the account has a second
        // kingdom that the player may not know about.
        Assert.False(device.Pass().Run(device.Get<IGameDataManager>().DeleteAccount));
        // The refusal must leave the cloud as it was: the 80 are still there.
        Assert.Equal((4, 80), (device.Conflict?.localSaveData.playerData.playerXp, device.InCloud?.playerData.playerXp));

        Assert.True(device.Run(() => device.Get<CloudConflictViewModel>().HandleConflictResolution(device.Conflict!, useLocal: true)));
        device.Start();
        Assert.True(device.Run(device.Get<IGameDataManager>().DeleteAccount));
    }

    /// The first device has deleted the account, so the second one can't upload until it links its save again.
    [Fact]
    public void Whoever_looks_for_a_name_finds_the_kingdom_as_soon_as_it_is_linked()
    {
        var (first, second, third) = (sky.Playing(linkedAs: "Ansa").Play(xp: 80).Pass(), sky.Add(), sky.Add());
        // Both names are set before the first start, so the second device joins the account and
        // the third can look for it later.
        second.Name = third.Name = "Ansa";
        second.Start().Start();
        Assert.True(first.Run(first.Get<IGameDataManager>().DeleteAccount));
        // The two plays bring the second device from 80 to 82 while its account is gone.
        // Connecting links the name to an account once more.
        second.Play().Pass(30).Play().Pass(30).Connect("Ansa");
        // Goes on frame by frame to stop in the very frame that reports the connection. The limit
        // of 100 frames ends the loop if that doesn't happen.
        for (var frames = 0; second.LinkState?.connectionState != CloudSyncConnectionState.JustBecameConnected && frames < 100; frames++) second.Frames(1);
        // Killed in this frame, the device can't upload afterwards. So the save must be in the
        // cloud before the connection is reported.
        second.Kill();
        Assert.Equal(82, third.Start().Data.playerXp);
    }

    /// The backup was made before the first sign-in. The cloud may become reachable only after some play.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_daily_copy_that_replaces_damaged_files_gives_way_to_the_clouds_save_without_a_question(bool isOffline)
    {
        var device = sky.Playing();
        // Twenty saves with 4 xp each give the 80 that the cloud should return at the end.
        for (var saves = 0; saves < 20; saves++) device.Play(xp: 4);
        device.Pass(130);
        // Becomes the daily copy: an early state of the same kingdom with 4 xp, one save and no
        // user.
        var save = device.InCloud!;
        save.playerData.userIDsHistory.Clear();
        (save.playerData.playerXp, save.savesCounter) = (4, 1);
        device.Kill();
        // The copy is packed after these changes, as its name has to contain the first 8
        // hexadecimal digits of the SHA-256 of exactly these bytes.
        var (copy, main) = (CloudSaveTests.Pack(save), device.Disk.Files.Keys.Single(path => path.EndsWith(SaveFileStore.PLAYER_DATA_FILE_NAME)));
        // Removes the save and the files whose names begin like it, so that the daily copy is the
        // one readable state left beside the damaged file.
        foreach (var path in device.Disk.Files.Keys.Where(path => path.StartsWith(main)).ToList()) device.Disk.Files.Remove(path, out _);
        (device.SaveFile, device.Disk.Files[$"{main}.2026-01-01.{Convert.ToHexString(SHA256.HashData(copy))[..8]}.day"]) = ([1, 2, 3], copy);

        // Offline, the copy is all there is: 4 + 1 = 5. This extra play must not turn the copy
        // into a kingdom of its own.
        if (isOffline) Assert.Equal(5, device.GoOnline(false).Start().Play().GoOnline(true).Data.playerXp);
        // A copy of the same device isn't a second kingdom, so the 80 from the cloud come back
        // without a question.
        Assert.Equal((80, null), (device.Start().Data.playerXp, device.Conflict));
    }

    [Fact]
    public void Where_the_named_kingdom_is_damaged_that_of_nobody_goes_on_by_itself()
    {
        var other = sky.Playing(linkedAs: "Ansa").Play(xp: 80).Pass();
        var (save, path) = (other.InCloud!, other.SavePath);
        // The metadata describe a good save with 80 xp, so the device expects it and finds the
        // damage after the download. They have to be made here, because ConnectAsNobody changes
        // the save.
        sky.Transact(() => sky.World.Store.PutObject(path, [1, 2, 3], FirebaseStorageManager.GetMetaData(save)));
        var device = ConnectAsNobody(sky, save);
        // A damaged save can't be offered for a choice. The device is signed out again and tells
        // the reason.
        Assert.Equal((null, false, new(CloudSyncConnectionState.NotConnected, "Cloud.SaveDidNotArrive".Translate())), (device.Conflict, device.Backend.IsAuthenticated, device.LinkState));

        device.Name = null;
        Assert.Equal(4, device.Start().Data.playerXp);
        // The damaged bytes stay as they are, so nothing stands in the way of a later restoration.
        Assert.Equal([1, 2, 3], sky.World.Store.ReadObject(path));
    }

    /// Only names that lead to a save are listed. The player of a save can also use its former names.
    [Fact]
    public void A_name_that_was_declined_is_on_no_list()
    {
        var (first, device) = (sky.Playing(linkedAs: "Ansa"), sky.Add());
        // "Ansa" becomes a former name: the account goes on and is now linked as "Rowan".
        first.Do(first.Get<ICloudConnectionViewModel>().Disconnect).Pass().Connect("Rowan").Pass();
        device.WantsNewKingdom = false;
        device.SwitchOn(shouldLoad: false);
        device.Pass().Connect("Anssa", maySwitch: true).Pass();
        // A stranger sees neither the declined "Anssa" nor the former "Ansa", as neither should
        // lead anyone else to a kingdom.
        Assert.Equal(["Rowan"], device.Run(device.Cloud.KnownNames));
        Assert.Equal(["Rowan", "Ansa"], first.Run(first.Cloud.KnownNames));
    }

    /// Several installations can share a world.
    [Fact]
    public void Who_deletes_an_account_is_not_led_into_the_kingdom_of_somebody_else()
    {
        var (_, device) = (sky.Playing(linkedAs: "Ansa"), sky.Playing());
        Assert.True(device.Run(device.Get<IGameDataManager>().DeleteAccount));
        device.SwitchOn(shouldLoad: false);
        // Connecting silently asks nobody, so it must not pick the one account that is left in the
        // world.
        device.Pass().Do(device.Get<ICloudConnectionViewModel>().ConnectSilently).Pass();
        Assert.Equal((false, false), (device.Get<ICloudLinkProvider>().IsProviderAuthenticated, device.Backend.IsAuthenticated));
    }

    [Fact]
    public void Who_plays_on_without_a_save_on_the_disk_still_chooses()
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa").Play(xp: 4).Pass(), sky.Playing().Play(xp: 80).Pass());
        // The game is still running, so its 80 xp exist in memory, without a file to compare.
        device.Disk.Files.Clear();
        device.Connect("Ansa", maySwitch: true).Pass(130);
        // The question has to take the local side from memory, and the cloud must keep its 4 until
        // the answer.
        Assert.Equal((80, 4), (device.Conflict?.localSaveData.playerData.playerXp, other.InCloud!.playerData.playerXp));
    }

    /// No choice is necessary, but guild, tournaments and messages are still those of the former user.
    [Fact]
    public void Who_moves_to_an_account_without_a_save_restarts_and_goes_on_there()
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa"), sky.Playing().Play(xp: 5).Pass());
        var (accountId, path) = (other.UserId, other.SavePath);
        other.Kill();
        // The account and its name stay, and just the save goes. So there is somewhere to move to,
        // but nothing to choose from.
        sky.Transact(() => sky.World.Store.DeleteObject(path));
        device.Data.guildItemData = new() { guildId = "larks" };
        device.Connect("Ansa", maySwitch: true).Pass();

        Assert.Null(device.Conflict);
        // The restart is needed even without a conflict, because the running game has loaded the
        // guild of the former user.
        Assert.Equal(["Cloud.RestartRequired"], device.LastWords);
        device.Start();
        Assert.Equal((accountId, 5, null), (device.UserId, device.Data.playerXp, device.Data.guildItemData));
        // After the restart, the kingdom that moved must also be in the cloud of its new account.
        Assert.Equal(5, device.InCloud!.playerData.playerXp);
    }

    [Fact]
    public void Where_the_other_kingdom_does_not_arrive_none_takes_the_place_of_the_other()
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa").Play(xp: 80).Pass(), sky.Playing().Play(xp: 4).Pass());
        var own = device.UserId;
        // The line falls silent as soon as the sign-in changes. So the change of account begins,
        // but the other save can't be downloaded.
        device.Cloud.StateChanged += () => device.Line.IsSilent = true;
        device.Connect("Ansa", maySwitch: true).Pass(150);
        Assert.Equal(["Cloud.SaveDidNotArrive"], device.LastWords);
        device.Start();
        // Without the other save there is no choice, so the device has to return to its own
        // account, and both kingdoms keep their xp.
        Assert.Equal((own, 4, 80), (device.UserId, device.Data.playerXp, other.InCloud!.playerData.playerXp));
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData("not playable")]
    public void A_kingdom_that_cannot_be_played_here_is_neither_offered_nor_replaced(string kind)
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa"), sky.Playing().Play(xp: 4).Pass());
        var (own, path, save) = (device.UserId, other.SavePath, other.InCloud!);
        // The metadata are made from this save in both cases, and they don't reveal that it can't
        // be played.
        save.playerData.characters[0].level = 0;
        byte[] bytes = kind == "damaged" ? [1, 2, 3] : CloudSaveTests.Pack(save);
        sky.World.Transact(() => sky.World.Store.PutObject(path, bytes, FirebaseStorageManager.GetMetaData(save)));

        device.Connect("Ansa", maySwitch: true).Pass();
        Assert.Null(device.Conflict);
        Assert.Equal(["Cloud.SaveDidNotArrive"], device.LastWords);
        // Having failed to get a playable save, the device must be back at its own user with its
        // own 4 xp.
        Assert.Equal((own, 4), (device.Start().UserId, device.Data.playerXp));
        // The other kingdom may be playable elsewhere or be repaired, so its bytes must not
        // change.
        Assert.Equal(bytes, sky.World.Store.ReadObject(path));
    }

    /// <summary>
    /// The note names a user and a generation. The save is deleted if both fit. A generation that
    /// is one lower means that the save was written again after it was given up, so it has to stay.
    /// </summary>
    [Theory]
    [InlineData(true, 0, false)]
    [InlineData(true, -1, true)]
    [InlineData(false, 0, true)]
    public void An_unfinished_deletion_takes_only_the_save_that_was_given_up(bool isSameUser, int generations, bool stays)
    {
        var device = sky.Playing();
        var generation = sky.World.Store.FindObject(device.SavePath)!.Generation + generations;
        // Writes the note that an interrupted solution leaves behind, in the form
        // "user|generation".
        device.Settings.SetString("ConflictManager.DeleteData.Required", $"{(isSameUser ? device.UserId : "somebody")}|{generation}");
        device.Run(device.Get<CloudConflictManager>().ProcessUnfinishedConflictResolution);
        Assert.Equal(stays, device.InCloud != null);
    }

    [Fact]
    public void The_kingdom_of_a_newer_program_is_not_offered()
    {
        var (other, device) = (sky.Playing(linkedAs: "Ansa"), sky.Playing());
        var save = other.InCloud!;
        save.version = "99.0.0";
        sky.World.Transact(() => sky.World.Store.PutObject(other.SavePath, CloudSaveTests.Pack(save), FirebaseStorageManager.GetMetaData(save)));

        // Playing on for more than two minutes gives an upload the time to displace the newer
        // save, which must not happen.
        device.Connect("Ansa", maySwitch: true).Pass().Play().Pass(130);
        Assert.Null(device.Conflict);
        Assert.Equal(["update"], device.LastWords);
        Assert.Equal("99.0.0", other.InCloud!.version);
        // The 1 that was earned after connecting isn't on the disk either: saving stops until the
        // program is updated.
        Assert.Equal(0, SaveCodec.Decode(device.SaveFile).playerData.playerXp);
    }

    /// Replaces the save by a new game that doesn't know its account.
    static void BeginAnew(Device device, int xp, bool isSignInLost = false)
    {
        // Starts from the save in the cloud, so the new game has a valid structure and differs
        // just in the values set below.
        var save = device.InCloud!;
        save.playerData.userIDsHistory.Clear();
        (save.playerData.playerXp, save.savesCounter) = (xp, xp);
        // The game has to be stopped before its files are exchanged, or it could write its own
        // state over them.
        device.Kill();
        // The file "entry.json" keeps the sign-in, so it stays unless that is to be lost too.
        // ToList ends the enumeration before the first file is removed.
        foreach (var path in device.Disk.Files.Keys.Where(path => isSignInLost || !path.EndsWith("entry.json")).ToList()) device.Disk.Files.Remove(path, out _);
        device.SaveFile = CloudSaveTests.Pack(save);
    }

    /// Connects as "Ansa" with an older copy of this save that has no user.
    static Device ConnectAsNobody(Sky world, PlayerSaveData save)
    {
        var device = world.Add();
        // Changes the save that was passed in. Callers who need its values or metadata have to
        // take them before.
        save.playerData.userIDsHistory.Clear();
        (save.playerData.playerXp, save.savesCounter) = (4, 1);
        device.SaveFile = CloudSaveTests.Pack(save);
        // Set before the device is switched on, so that it connects under this name while it
        // starts and meets the other save before a game is running.
        device.Name = "Ansa";
        device.SwitchOn();
        return device.Pass(20);
    }
}
