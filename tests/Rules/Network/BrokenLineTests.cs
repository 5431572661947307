/*
 * Tests how game clients and their server agree again after the line between them breaks, or after
 * accounts, tokens and passwords change behind a client's back. A test builds a Sky, which holds
 * the server, its stored world and a clock that the test moves by hand, and takes devices from it.
 * BreakLine closes the server, waits until one device has noticed, runs what should happen
 * meanwhile and reopens it. Until then drives that device frame by frame until the expected state
 * is there, because reopening alone doesn't mean that the client is back. Some tests edit the
 * store directly to play a restored or wrong world.
 */
using System.Text.Json.Nodes;
using Backend.Users;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Guilds;
using Game.LiveEvents;
using Game.LiveEvents.GuildEvents;
using Game.Players.Energy;
using Game.Saves;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

/// The server is closed and reopened during calls and uploads of two clients.
public sealed class BrokenLineTests
{
    /// <summary>
    /// Breaks must not exceed Battles, since each break takes a different battle and the loop meets
    /// a battle's first attempt only once.
    /// </summary>
    const int Battles = 24, Breaks = 6;

    /// <summary>
    /// Two promises are checked together. A report repeated after a failure must not raise the
    /// score twice, and a chat listener that lives through all breaks must deliver each line once
    /// and in order. That is why the heard lines are kept in a list and not in a set, which would
    /// hide a duplicate.
    /// </summary>
    [Fact]
    public void Nothing_acknowledged_is_lost_and_nothing_counts_twice()
    {
        using var sky = new Sky(isServed: true);
        var (device, other) = (sky.Playing(), sky.Playing());
        // The fixed seed breaks the same battles in each run. The moment within a call still
        // varies, as it depends on real threads.
        var (random, said, heard) = (new Random(5), new List<string>(), new List<string>());
        var cloud = device.Remote!;
        // The limit of 100 is well above the 24 lines the test writes, so a listener that starts
        // anew after a break can still get those it missed.
        using var listening = cloud.ListenToChildren(new("chats/global/main", "time", LimitToLast: 100), line => heard.Add((string)JsonNode.Parse(line.Json!)!["text"]!), _ => { }, _ => { });
        Ask(other, "users-login", """{ "name": "Rowan" }""");
        var cycle = (int)Ask(device, "ruzori-event-initSession")["events"]![0]!["id"]!;
        // Shuffles 0 to 23 by random keys and takes six, so the battles to break are distinct.
        var breaks = Enumerable.Range(0, Battles).OrderBy(_ => random.Next()).Take(Breaks).ToHashSet();

        for (var battle = 0; battle < Battles; battle++)
        {
            sky.Clock.Now = sky.Clock.Now.AddSeconds(20);
            // Begin doesn't wait, so the server can be closed while both are under way. WhenAll
            // fails if either fails, and then both are repeated, even the one that had arrived.
            // The endTime is the battle's index and stays the same in a repetition, while eventId
            // and battleId are the same throughout.
            var work = device.Begin(() => Task.WhenAll(
                cloud.Call("main-ruzori-player-updateScore", $$"""{ "scoreDelta": 1, "eventId": {{cycle}}, "battleId": 1, "endTime": {{battle}} }"""),
                cloud.Put(device.SavePath, [(byte)battle], null)));
            // Remove is true only the first time, so a repeated battle isn't broken again and the
            // loop comes to its end.
            if (breaks.Remove(battle))
            {
                Thread.Sleep(random.Next(4));                       // at a random moment of the call
                sky.Server!.Close();
                // Both clients must have noticed the loss before the server reopens. Otherwise the
                // waits for IsOnline below could pass on a state from before the break.
                Until(device, () => !IsOnline(device));
                Until(other, () => !IsOnline(other));
                sky.Server.OpenAgain();
            }
            Until(device, () => work.IsCompleted);
            if (!work.IsCompletedSuccessfully) battle--;          // repeats the same report, as the features do
            Until(device, () => IsOnline(device));
            Until(other, () => IsOnline(other));
            // The loop's increment undoes the decrement above: if battle 7 fails, the index goes
            // to 6 and back to 7. This stands after the two waits, so the repetition begins with
            // both clients online.
            if (!work.IsCompletedSuccessfully) continue;
            said.Add($"Battle {battle}");
            // Sent only after the battle has succeeded and with both online, so the message itself
            // isn't interrupted. What is tried here is whether the other client's listener has
            // survived.
            Ask(other, "chats-addChatMessage", $$"""{ "channel": "global", "group": "main", "text": "Battle {{battle}}" }""");
        }

        // The last line is waited for before comparing. Comparing the whole lists then shows a
        // line that is missing, doubled or out of order.
        Until(device, () => heard.Contains(said[^1]));
        Assert.Equal(said, heard.Where(line => line.StartsWith("Battle")));
        // Each battle is worth one point, so 24 battles make 24. A report counted twice would give
        // more, a lost one less.
        Assert.Equal(Battles, (int)Ask(device, "ruzori-player-getScore")["score"]!);
        // Each upload overwrites the same path with its index as a single byte, so 23 must remain.
        Assert.Equal([Battles - 1], device.Run(() => cloud.GetBytes(device.SavePath)));
    }

    /// <summary>
    /// The server is closed before the device exists, so there is no earlier sign-in to fall back
    /// on and the client has to make its first one by itself later.
    /// </summary>
    [Fact]
    public void Who_comes_for_the_first_time_before_the_server_opens_is_let_in_as_soon_as_it_does()
    {
        using var sky = new Sky(isServed: true);
        sky.Server!.Close();
        var device = sky.Playing();
        Assert.False(device.Backend.IsAuthenticated);
        sky.Server.OpenAgain();
        Until(device, () => device.Backend.IsAuthenticated);
    }

    /// <summary>
    /// There is deliberately no Until after BreakLine: the question itself has to bring the client
    /// back, without waiting for its next attempt.
    /// </summary>
    [Fact]
    public void Who_asks_for_the_server_waits_for_no_pause()
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing();
        BreakLine(sky, device);
        Assert.True(device.Run(async () => await device.Remote!.CanReach("") || await device.Remote.CanReach("")));      // the first attempt may have begun before the reconnection
    }

    /// The server was started with another world by mistake, and then with the right one.
    [Fact]
    public void A_world_that_does_not_know_a_player_takes_away_nobodys_token_and_nobody_who_is_followed()
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing();
        var (cloud, userId, heard) = (device.Remote!, device.Remote!.CurrentUser!.UserId, new HashSet<string?>());
        // A set is enough here, because the same player may be announced more than once and only
        // the new names matter.
        device.Backend.OnArenaPlayerUpdated += player => heard.Add(player.name);
        device.Do(() => Array.ForEach([userId, "rowan"], device.Backend.ListenToPlayerChanges)).Pass(2);
        var token = sky.World.Store.Children($"tokens/{userId}").Single();

        // Without the token the server can't recognise the device, which then gets a new user on
        // reconnecting. The token's key and content are kept for putting it back.
        sky.Transact(() => sky.World.Store.Delete($"tokens/{userId}/{token.Key}"));
        BreakLine(sky, device);
        Until(device, () => cloud.CurrentUser is { } other && other.UserId != userId);
        sky.Transact(() =>
        {
            // The right world has never heard of the user made in between, so that token goes, and
            // the old one returns under its old key. The device gets back in as the first user
            // only if it has kept the old token as well.
            sky.World.Store.Delete($"tokens/{device.UserId}/{sky.World.Store.Children($"tokens/{device.UserId}").Single().Key}");
            sky.World.Store.Write($"tokens/{userId}/{token.Key}", JsonNode.Parse(token.Json)!);
        });
        BreakLine(sky, device);
        Until(device, () => cloud.CurrentUser?.UserId == userId);
        // Both names change only now, after two changes of user. Hearing them proves that the
        // listeners set at the beginning still work for the own player and for another one.
        sky.Transact(() => Array.ForEach([userId, "rowan"], id => sky.World.Store.ChangeUser(id, record => record.name = $"New name of {id}")));
        Until(device, () => heard.IsSupersetOf([$"New name of {userId}", "New name of rowan"]));
    }

    /// Other members would see a different sum.
    [Fact]
    public void Points_that_a_guilds_event_hears_of_too_late_are_shown_no_more()
    {
        using var sky = new Sky(isPeopled: false, isServed: true);
        var device = sky.Playing(isWhole: true);
        device.Do(() => device.Data.level = 30).Run(() => device.Backend.Login(device.Player!));
        Assert.True(device.Run(() => device.Get<PlayerGuildService>().Create(
            new() { displayName = "Larks of Dawn", tag = "LARK", description = "", banner = new() { color = "B3392FFF", symbol = 1 }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks })).IsOk);
        var (events, guilds) = (device.Get<ILiveEventsManager>(), device.Get<IGuildEventsManager>());
        PassTo(sky.Clock.Now.AddDays(1));
        var common = events.AllLiveEvents.Single(one => one is { IsGuildEvent: true, IsLive: true });
        Earn(30);
        Assert.Equal(30, guilds.GetGuildTotal(common));
        // The 12 points are earned with the line down, so they show at once in both sums, 30 + 12
        // = 42, but remain pending. The clock then passes the event's end before the server is
        // back, which makes the report too late, and both sums must return to 30.
        BreakLine(sky, device, whileAway: () =>
        {
            Earn(12);
            Assert.Equal((42, 42, true), (guilds.GetGuildTotal(common), guilds.GetMyContribution(common), common.Progress.HasPendingGuildReport));
            sky.Clock.Now = common.Data.endTime.localTimeFromTimestamp().AddHours(3);
        });
        Until(device, () => device.Get<IInternetConnectionManager>().IsConnectedToInternet);
        PassTo(sky.Clock.Now);
        Until(device, () => !common.Progress.HasPendingGuildReport);
        Assert.Equal((30, 30), (guilds.GetGuildTotal(common), guilds.GetMyContribution(common)));

        void Earn(int points)
        {
            device.Run(() => events.AddEventPoints(common, points, "Test"));
            device.Pass(2);
        }

        // The clock is set before the refresh, so that the events are judged by the new time.
        // Given the present time, it only refreshes them.
        void PassTo(DateTime time)
        {
            sky.Clock.Now = time;
            device.Run(() => events.Refresh());
            device.Pass(5);
        }
    }

    /// Both keys for the guild boss have been used when the connection is lost. A guild event begins in 12 hours.
    /// <param name="passed">How many hours the server is away.</param>
    /// <param name="set">By how many hours the machine's clock is changed meanwhile.</param>
    [Theory]
    [InlineData(1, 0, false, false, 0)]
    [InlineData(1, 40, false, false, 0)]
    [InlineData(1, 40, true, false, 0)]
    [InlineData(14, 40, false, true, 2)]
    [InlineData(14, -13, false, true, 2)]
    public void A_machines_clock_opens_no_event_and_brings_no_key(int passed, int set, bool isRestarted, bool isEventLive, int keys)
    {
        // The game's time must follow the server's clock and not the machine's. With passed 1 and
        // set 40 the machine's clock moves 41 hours, but only one counts, so the event stays
        // closed and no key returns. With 14 and -13 it moves a single hour, yet 14 count, so the
        // event is live and both keys are back.
        using var sky = new Sky(isPeopled: false, isServed: true);
        var device = sky.Add(isWhole: true);
        // The clock is set before the first Start, so the device is made with Add, which doesn't
        // start it. It begins three days behind, and the game must show the right time even so.
        device.Clock = new(sky.Clock) { Ahead = TimeSpan.FromDays(-3) };
        device.Start().Do(() => device.Data.level = 30).Run(() => device.Backend.Login(device.Player!));
        device.Run(() => device.Get<ILiveEventsManager>().Refresh());
        device.Do(() => Keys().UseEnergy(2, "Test")).Play().Pass();
        Assert.Equal((sky.Clock.Now, 0), (device.Get<ITimeProvider>().Now, Keys().EnergyRemaining));
        Assert.Contains(device.Get<ILiveEventsManager>().AllLiveEvents, one => one is { IsGuildEvent: true, IsLive: false });

        sky.Server!.Close();
        Until(device, () => !IsOnline(device));
        sky.Clock.Now += TimeSpan.FromHours(passed);
        device.Clock.Ahead += TimeSpan.FromHours(set);
        // This start happens with the server still closed, so the right time has to be found
        // without asking it.
        if (isRestarted) device.Start();
        Assert.Equal((sky.Clock.Now, keys), (device.Get<ITimeProvider>().Now, Keys().EnergyRemaining));
        Assert.Equal(isEventLive, device.Get<ILiveEventsManager>().AllLiveEvents.Any(one => one is { IsGuildEvent: true, IsLive: true }));

        // Asks the device anew each time, because a restart may lie between two calls.
        IPlayerEnergyManager Keys() => device.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.Guild);
    }

    /// <summary>
    /// A sign-out made offline must outlast the end of the game, and also a meeting with a world
    /// that knows neither the account nor the token. It may count as done only when the token has
    /// gone from the world it belongs to.
    /// </summary>
    [Fact]
    public void Who_signs_out_while_the_server_is_away_has_left_it_too_as_soon_as_it_is_back()
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing();
        var (userId, tokens) = (device.UserId, $"tokens/{device.UserId}");
        BreakLine(sky, device, whileAway: () =>
        {
            device.Do(device.Backend.SignOutOfFirebase).Kill();
            Assert.Single(sky.World.Store.Children(tokens));
        });
        var (account, token) = (sky.World.Store.Read($"accounts/{userId}")!, sky.World.Store.Children(tokens).Single());
        sky.Transact(() =>                                        // the server runs with another world
        {
            sky.World.Store.Delete($"accounts/{userId}");
            sky.World.Store.Delete($"{tokens}/{token.Key}");
        });
        device.SwitchOn(shouldLoad: false);
        // Waits until the client has nothing left to do, so that it has really dealt with the
        // wrong world before the right one returns.
        Until(device, () => IsOnline(device) && device.Remote!.IsIdle);
        sky.Transact(() =>
        {
            sky.World.Store.Write($"accounts/{userId}", account);
            sky.World.Store.Write($"{tokens}/{token.Key}", token.Parse());
        });
        // The client is online already, so a new break is needed to make it connect again and
        // deliver the sign-out.
        BreakLine(sky, device);
        Until(device, () => sky.Server!.Host.Do(world => world.Store.Children(tokens).Count).Result == 0);
        Assert.Null(device.Remote!.CurrentUser);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sign_in_can_be_taken_back_after_the_line_has_broken(bool isServerAway)
    {
        using var sky = new Sky(isServed: true);
        var (device, owner) = (sky.Playing(), sky.Playing(linkedAs: "Rowan"));
        var (cloud, userId) = (device.Remote!, device.UserId);
        // Signs in twice, first by name and password and then with a code requested by the user
        // just signed in. Going back must still lead to the device's own user and not to the step
        // between.
        device.Run(async () =>
        {
            await cloud.SignIn("Rowan", owner.Password);
            await cloud.SignIn(new CloudCredential(IPlayerAccount.ProviderId, (await cloud.RequestAuthorizationCode())!));
        });
        Assert.Equal(owner.UserId, cloud.CurrentUser!.UserId);
        BreakLine(sky, device, whileAway: () =>
        {
            // In one case the return is asked for with no server to answer, in the other only
            // after the reconnection. The restart at the end shows that the result is also kept on
            // the device.
            if (isServerAway) device.Run(cloud.ReturnToPreviousUser);
        });
        Until(device, () => IsOnline(device));
        if (!isServerAway) device.Run(cloud.ReturnToPreviousUser);
        Assert.Equal(userId, cloud.CurrentUser!.UserId);
        Assert.Equal(userId, device.Start().UserId);
    }

    [Fact]
    public void A_server_without_room_for_saves_is_not_called_out_of_reach()
    {
        // With this setting the server refuses to store saves although it answers. Linking must
        // then report that it failed, and not that there is no connection.
        using var sky = new Sky(isPeopled: false, isServed: true, serverSettings: $"--Limits:RoomForRecords={long.MaxValue}");
        var device = sky.Playing();
        device.Connect("Rowan");
        Until(device, () => device.LinkState is { errorMessage: not "" });
        Assert.Equal(GameConsts.Cloud.ProviderLinkingFailed, device.LinkState!.errorMessage);
    }

    [Fact]
    public async Task While_the_servers_machine_sleeps_nobody_is_absent()
    {
        using var sky = new Sky(isServed: true);
        // Gives the server something to do at the old time, so that there is a moment from which
        // the gap can be measured.
        await sky.Server!.Host.Do(_ => true);
        // Close isn't called: only the clock leaps, by 7.1 days or 613,440,000 ms. The server has
        // to record that as one closed span, whose ends are in milliseconds.
        sky.Clock.Now += TimeSpan.FromDays(7.1);
        var closed = (await sky.Server.Host.Do(world => world.Store.Read("world/closed")))!.AsArray().Single()!;
        Assert.InRange((long)closed["to"]! - (long)closed["from"]!, TimeSpan.FromDays(7).TotalMilliseconds, TimeSpan.FromDays(7.2).TotalMilliseconds);
    }

    [Fact]
    public void Only_the_new_password_lets_other_machines_in_again()
    {
        using var sky = new Sky(isServed: true);
        var (owner, other) = (sky.Playing(linkedAs: "Rowan").Play(xp: 4).Pass(), sky.Add());
        other.Name = "Rowan";
        other.Start();
        Assert.Equal(owner.UserId, other.UserId);

        // Disconnecting and linking again under the same name is how the password is changed here.
        // The other device still has the old one and must be signed out with exactly one message.
        owner.Start().Password = "new password";
        owner.Run(owner.Get<ICloudLinkProvider>().Disconnect);
        owner.Connect("Rowan").Pass();
        Until(other, () => !other.Backend.IsAuthenticated);
        Until(other, () => other.LastWords.SequenceEqual(["Cloud.NewPassword"]));
        Assert.True(owner.Play().Pass().Start().Backend.IsAuthenticated);

        // With the old password the device can't sign in, but its save belongs to an account that
        // still exists, so the save stays guarded. The new password then brings 5 points: the
        // first 4 and the one the owner has earned since the change.
        other.SwitchOn(shouldLoad: false);
        other.Pass().Do(() => Assert.True(other.Get<IRestoredSaveGuard>().IsGuardingSignIn));
        other.Password = owner.Password;
        Assert.Equal((owner.UserId, 5), (other.Start().UserId, other.Data.playerXp));
    }

    [Fact]
    public void Who_leaves_without_choosing_between_two_kingdoms_is_back_in_the_own_one()
    {
        using var sky = new Sky(isServed: true);
        var (other, device) = (sky.Playing(linkedAs: "Rowan").Play(xp: 80).Pass(), sky.Playing().Play(xp: 4).Pass());
        var own = device.UserId;
        device.Connect("Rowan", maySwitch: true);
        Until(device, () => device.Conflict != null);
        // The device is already signed in as the other user while the choice is open. A restart at
        // this point must therefore undo the switch.
        Assert.Equal(other.UserId, device.UserId);
        device.Start();
        Assert.Equal((own, 4), (device.UserId, device.Data.playerXp));
    }

    [Fact]
    public void Who_has_deleted_the_account_on_another_device_is_not_kept_out_and_need_not_choose_another_kingdom()
    {
        using var sky = new Sky(isServed: true);
        var (device, rowan) = (sky.Playing(linkedAs: "Dora").Play(xp: 4).Pass(), sky.Playing(linkedAs: "Rowan").Play(xp: 80).Pass());
        DeleteAccount(sky, device, "Dora");
        device.SwitchOn(shouldLoad: false);
        device.Pass().Do(() => Assert.False(device.Get<IRestoredSaveGuard>().IsGuardingSignIn));

        device.Connect("Rowan", maySwitch: true);
        Until(device, () => device.Conflict != null);
        Assert.True(device.Run(device.Get<CloudConflictViewModel>().Cancel));
        // Cancelling can't lead back to the deleted account, so the device is left without a user.
        // The next start, with no name given, must still have the own 4 points, and the other
        // kingdom must keep its 80.
        Assert.False(device.Backend.IsAuthenticated);
        device.Name = null;
        Assert.Equal((4, 80), (device.Start().Data.playerXp, rowan.InCloud!.playerData.playerXp));
    }

    /// Either the server was restored from an older backup, or the file with the token was lost.
    [Theory]
    [InlineData(null, true, true)]
    [InlineData(null, false, true)]
    [InlineData("Dora", true, true)]
    [InlineData("Dora", false, false)]
    public void A_save_waits_for_its_owner_only_while_there_is_a_way_to_sign_in(string? name, bool isLostOnServer, bool isFree)
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing(linkedAs: name).Play(xp: 4).Pass();
        var owner = device.UserId;
        // The device is off before anything is removed, so it finds out only at its next start.
        device.Kill();
        if (isLostOnServer) sky.World.Transact(() => sky.World.Store.Delete($"accounts/{owner}"));
        else device.Disk.Delete(device.Disk.Files.Keys.Single(file => Path.GetFileName(file) == "entry.json"));

        device.SwitchOn(shouldLoad: false);
        // Only a linked name with its account still on the server leaves a way in, since the
        // password can replace the lost file. Without a name the token was the only way, and
        // without the account neither helps. A free save then goes on under a new user with its 4
        // points.
        device.Pass().Do(() => Assert.Equal(!isFree, device.Get<IRestoredSaveGuard>().IsGuardingSignIn));
        if (!isFree) return;
        device.Name = null;
        Assert.Equal(4, device.Start().Data.playerXp);
        Assert.NotEqual(owner, device.UserId);
    }

    /// As after a restored backup that was made before the name was linked.
    [Fact]
    public void A_player_whose_account_has_lost_its_name_is_told_at_the_next_start()
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing().Pass();
        var account = $"accounts/{device.UserId}";
        // Taken before linking and written back after it, so the account still exists and the
        // device can sign in, but the name is gone.
        var before = sky.World.Store.Read(account)!;
        device.Connect("Dora").Pass().Kill();
        sky.World.Transact(() => sky.World.Store.Write(account, before));
        device.Start().Do(() => Assert.Equal("Dora", DeviceSettings.Store.GetString(ISaveOwners.LostNameSetting)));
    }

    [Fact]
    public void A_game_that_is_open_while_the_server_loses_its_account_takes_a_new_one_and_can_link_its_kingdom_anew()
    {
        using var sky = new Sky(isServed: true);
        var device = sky.Playing(linkedAs: "Dora", isWhole: true).Play(xp: 4).Pass();
        var lost = device.UserId;
        BreakLine(sky, device, () => sky.World.Transact(() => sky.World.Store.Delete($"accounts/{lost}")));
        // Both conditions are needed, as the client may still count as signed in with the lost
        // user for a while.
        Until(device, () => device.Backend.IsAuthenticated && device.UserId != lost);
        device.Pass().Do(() => Assert.Equal("Dora", DeviceSettings.Store.GetString(ISaveOwners.LostNameSetting)));
        Until(device, () => sky.World.Store.Read($"users/{device.UserId}")?["name"] != null);      // without a name he couldn't chat
        device.Do(device.Get<ICloudLinkProvider>().AnnounceState);      // as the profile does when it opens
        device.Connect("Wren");
        Until(device, () => device.Backend.IsAuthenticated);
        // Playing for 0 points causes a save without changing the result, so the 4 points in the
        // cloud must come from the kingdom on the device.
        Assert.Equal(4, device.Pass().Play(xp: 0).Pass().InCloud!.playerData.playerXp);
    }

    /// The game checks this when the profile is opened, and when "Unlink" is clicked.
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_game_learns_that_its_account_was_deleted_on_another_device(bool isServed, bool isUnlinked)
    {
        using var sky = new Sky(isServed: isServed);
        var device = sky.Playing(linkedAs: "Dora").Play(xp: 4).Pass();
        // The first device isn't told, and the line isn't broken. It must find out from the one
        // request that follows, be it the refresh or the unlinking, and the name must be free to
        // link again afterwards.
        DeleteAccount(sky, device, "Dora");
        var link = device.Get<ICloudLinkProvider>();
        device.Run(isUnlinked ? link.Disconnect : link.RefreshLinkState);
        Assert.Equal((new(CloudSyncConnectionState.NotConnected), false), (device.LinkState, device.Backend.IsAuthenticated));

        device.Connect("Dora");
        Until(device, () => device.Backend.IsAuthenticated);
        Assert.Equal(4, device.Pass().Play(xp: 0).Pass().InCloud!.playerData.playerXp);
    }

    /// <summary>
    /// Deletes the account from a new device that signs in under the name. The given device must be
    /// linked under that name and only lends its user id. The switch may or may not raise a
    /// conflict, so either sign ends the wait: in both cases the new device is signed in as that
    /// user, whose account is then deleted.
    /// </summary>
    static void DeleteAccount(Sky sky, Device device, string name)
    {
        var (other, user) = (sky.Playing(), device.UserId);
        other.Connect(name, maySwitch: true);
        Until(other, () => other.Conflict != null || other.UserId == user);
        Assert.True(other.Run(() => other.Get<IGameDataManager>().DeleteAccount()));
    }

    /// <summary>
    /// Needs a served Sky and a device that is online. Only this device is waited for, so whileAway
    /// can rely on its being offline, but not on others. It returns right after reopening, and
    /// callers wait for the reconnection themselves.
    /// </summary>
    static void BreakLine(Sky sky, Device device, Action? whileAway = null)
    {
        sky.Server!.Close();
        Until(device, () => !IsOnline(device));
        whileAway?.Invoke();
        sky.Server.OpenAgain();
    }

    /// <summary>
    /// This is what the client believes, which lags behind the server's closing and reopening.
    /// </summary>
    static bool IsOnline(Device device) => device.Remote!.Reachability != NetworkReachability.NotReachable;

    /// <summary>
    /// Puts "main-" before the name, so "users-login" becomes "main-users-login". Run waits for the
    /// answer, which must be a JSON object.
    /// </summary>
    static JsonObject Ask(Device device, string function, string parameters = "{}") => JsonNode.Parse(device.Run(() => device.Remote!.Call($"main-{function}", parameters)))!.AsObject();

    /// <summary>
    /// Tests the condition first, then sleeps 10 ms of real time for the network's threads and
    /// gives the device one frame to take in what has come. It gives up after 6000 tries, at least
    /// a minute. Only the given device is driven, so waiting for two clients takes two calls.
    /// </summary>
    static void Until(Device device, Func<bool> isSo)
    {
        for (var tries = 0; !isSo(); tries++)
        {
            Assert.True(tries < 6000, "The line doesn't come back.");
            Thread.Sleep(10);
            device.Do(() => { }).Frames(1);
        }
    }
}
