/*
 * Runs the game's own backend clients against a server kept in memory by Sky, and checks both the
 * answers and the records in its Store. A table of named calls is run twice per name, once
 * directly and once over a served connection, to show that repeating a call does no harm. The
 * other tests play longer stories: names, logins, letters, codes, timeouts, lost answers and
 * offline play. Devices do their work inside Do, Run or Begin, while Pass and the sky's clock move
 * time on. Small helpers at the end turn calls into values that are easy to compare.
 */
using System.Text.Json.Nodes;
using Backend.Users;
using Game.Characters;
using Game.Cloud;
using Game.CloudSaves.Linking;
using Game.Identity;
using Game.Inbox;
using Game.Notifications;
using Game.Offers;
using Game.Players.Messages;
using Game.Ratings;
using Game.Rewards;
using Game.Summons;
using Game.Summons.Server;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Versions;
using Xunit;

namespace Tests.Cloud;

/// The game's own classes with the backend in memory.
public sealed class CallTests : IDisposable
{
    /// The result of each call, the first time and when it is repeated. Features with server functions add their rows.
    static readonly Dictionary<string, (Func<Device, Task<object?>> Call, object? First, object? Second)> calls = new()
    {
        ["login"] = (async device => (await device.Backend.Login(device.Player!)).success, true, true),
        ["rename"] = (async device => await device.Get<ArenaManager>().ChangePlayerName("Rowan", true), true, true),
        ["rename as another"] = (async device => await device.Get<ArenaManager>().ChangePlayerName("Taken", true), false, false),
        ["rename as the system"] = (async device => await device.Get<ArenaManager>().ChangePlayerName("System", true), false, false),
        ["name of another"] = (async device => await device.Backend.DoesNameExist("Taken"), true, true),
        ["own name"] = (async device => await device.Backend.DoesNameExist(device.Player!.name!), false, false),
        ["name like a query"] = (async device => await device.Backend.DoesNameExist("' OR 1=1 --\""), false, false),
        ["statuses"] = (device => Code(device, "users-characterGlobalStatuses-update", ("globalStatuses", "[]")), null, null),
        ["statuses that are none"] = (device => Code(device, "users-characterGlobalStatuses-update", ("globalStatuses", "{")), 5, 5),
        ["energy"] = (device => Code(device, "users-logEnergyUsage"), null, null),
        ["no such function"] = (device => Code(device, "users-becomeKing"), 0, 0),
        ["own letter"] = (async device => (await device.Get<IMessagesBackendServices>().MarkMessageAsCollected("own")).Value.displayText, "Hello", "Hello"),
        ["letter that has gone"] = (device => Code(device, "messages-markMessageAsRead", ("messageId", "gone")), null, null),
        ["letter of another"] = (device => Code(device, "messages-markMessageAsRead", ("messageId", "theirs")), null, null),
        ["letter by a path"] = (device => Code(device, "messages-markMessageAsRead", ("messageId", "../x")), 5, 5),
        ["code"] = (async device => (await device.Get<PromoCodeRedeemer>().Redeem(" gift "), device.Data.gold).ToString(), "(Success, 70)", "(AlreadyRedeemed, 70)"),
        ["unknown code"] = (Redeem("NOTHING"), RedeemResult.InvalidCode, RedeemResult.InvalidCode),
        ["code to come"] = (Redeem("SOON"), RedeemResult.InvalidCode, RedeemResult.InvalidCode),
        ["old code"] = (Redeem("OLD"), RedeemResult.Expired, RedeemResult.Expired),
        ["counts of ratings"] = (device => Code(device, "ratings-getAllCharactersRatingsCount"), null, null),
        ["ratings"] = (device => Code(device, "ratings-getCharacterRatings", ("characterId", Sky.RatedHero)), null, null),
        ["ratings of nobody"] = (device => Code(device, "ratings-getCharacterRatings", ("characterId", 0)), 5, 5),
        ["vote"] = (async device =>
        {
            var ratings = device.Get<IHeroRatingsBackendServices>();
            // The result is the growth in raters, not their number. The first vote adds one; the
            // second replaces the same player's vote and adds none.
            var before = (await ratings.GetCharacterRatings(default, Sky.RatedHero)).Value.ratings![0].raters;
            await ratings.VoteCharacterRatings(default, Sky.RatedHero, new Dictionary<HeroRatingFeature, int> { [HeroRatingFeature.Campaign] = 4 });
            return (await ratings.GetCharacterRatings(default, Sky.RatedHero)).Value.ratings![0].raters - before;
        }, 1, 0),
        ["vote without stars"] = (device => Code(device, "ratings-voteCharacterRatings", ("characterId", Sky.RatedHero), ("ratings", "five")), 5, 5),
        ["events of summons"] = (async device =>
        {
            // Turns the two callbacks into one task. An error becomes the result as well, so it
            // fails the comparison with true instead of leaving the test waiting.
            var received = new TaskCompletionSource<object?>();
            device.Get<ISummonBackendServices>().GetFeaturedSummonEvents(events => received.SetResult(events.Single().IsRelevant()), error => received.SetResult(error));
            return await received.Task;
        }, true, true),
        ["summons"] = (device => Summoned(device, hero: 5), "5", "5"),
        ["summons of somebody else"] = (async device => (await Summoned(device, hero: 5), await Summoned(device, hero: 6)).ToString(), "(5, refused 5)", "(5, refused 5)"),
        ["summons of a lost hero"] = (async device => (await Summoned(device, Sky.LostHero), await Summoned(device, hero: 6)).ToString(), "(, 6)", "(refused 5, 6)"),
        ["offers stay as the player grows"] = (async device =>
        {
            var answer = await device.Get<IBackendServices>().ExecuteRemoteFunctionWithData<AllBackendOffersDto>("offers-offerInstance-get", device.Get<IBackendServices>().Parameters());
            // Ten levels and a new login lie between the two runs of this call, yet the second
            // must still get tier 1.
            device.Data.level += 10;
            await device.Backend.Login(device.Player!);
            return answer.Value.offers!.Single().tier;
        }, 1, 1),
        ["summons without a serial"] = (device => Code(device, "summon-performSummons", ("summons", new[] { new { summonId = 2 } })), 5, 5),
        ["preference"] = (async device =>
        {
            // Reads before writing: the first run finds nothing stored and gets the default true,
            // the second finds the false written by the first.
            var before = await device.Backend.GetPlayerPref("bells", defaultValue: true);
            device.Backend.SetPlayerPref("bells", false);
            return before;
        }, true, false),
    };

    /// <summary>
    /// xUnit creates the class anew for each test case, so no records pass from one case to
    /// another.
    /// </summary>
    readonly Sky sky = new();

    /// <summary>
    /// Only the names are theory data, and the delegates are looked up later. A row added to the
    /// table thereby joins both theories without further code.
    /// </summary>
    public static TheoryData<string> Calls => [.. calls.Keys];

    public void Dispose() => sky.Dispose();

    [Theory, MemberData(nameof(Calls))]
    public void Each_call_answers_and_may_come_again(string name) => Call(name, sky);

    [Theory, MemberData(nameof(Calls))]
    public void Each_call_answers_over_the_network_too(string name)
    {
        using var served = new Sky(isServed: true);
        Call(name, served);
    }

    /// <summary>
    /// Sets up what the rows rely on: another player called "Taken", a letter of the player's own
    /// and one that belongs to the other. The same device then makes the call twice without a
    /// reset, so the second result shows what the first left behind.
    /// </summary>
    static void Call(string name, Sky sky)
    {
        var (device, other) = (sky.Playing(isWhole: true), sky.Playing());
        sky.Transact(() => sky.World.Store.ChangeUser(other.UserId, record => record.name = "Taken"));
        Send(sky, device, "own", """{ "displayText": "Hello" }""");
        Send(sky, other, "theirs", "{}");

        var (call, first, second) = calls[name];
        Assert.Equal(first, device.Run(() => call(device)));
        Assert.Equal(second, device.Run(() => call(device)));
        // Marking the other's letter reports no error, so only the record can show that it was
        // left alone. The letter must exist, since a null here fails too.
        Assert.False((bool?)sky.World.Store.Read($"messages/{other.UserId}/theirs")!["didCollect"]);
    }

    [Fact]
    public void A_player_is_named_logged_in_and_followed_by_others()
    {
        var (device, other) = (sky.Playing(isWhole: true), sky.Playing(isWhole: true));
        ArenaPlayer seen = null!;
        // GetPlayer returns an object that is filled in later. The test keeps this one instance
        // and expects RefreshPlayerFullDetails to update it below.
        other.Do(() => seen = other.Get<ArenaManager>().GetPlayer(device.UserId)).Pass(1);
        // Until a name is set, the player has a generated one: text without digits, a space and
        // one to four digits.
        Assert.Matches(@"^\D+ \d{1,4}$", seen.displayName);
        Assert.Equal((device.Player!.name, 1), (seen.displayName, seen.playerLevel));

        device.Connect("Rowan").Pass().Run(() => device.Get<ICloudSocialNameSetter>().TrySetName(device.Player));
        device.Run(() => Code(device, "users-characterGlobalStatuses-update",
            ("globalStatuses", """[{"statModifier":{"characterModifierType":1,"modifyOperationType":1,"value":1.5},"filters":[{"classId":[1]}]}]""")));
        device.Run(() => device.Backend.SaveCurrentPlayer(new(device.Player!, device.UserId)));      // before the first answer of the server
        other.Do(() => other.Get<ArenaManager>().RefreshPlayerFullDetails(device.UserId)).Pass(1);
        Assert.Equal(("Rowan", 1, 1.5f), (seen.displayName, seen.charactersAmount, Assert.Single(seen.globalStatuses!).statModifier!.Value));
        Assert.NotEqual(0, seen.totalArmyPower);
        // A name taken from the linked account does not count as a change made by the player.
        Assert.Equal(0, device.Data.nameChanges);
    }

    [Fact]
    public void A_login_with_nonsense_succeeds_and_leaves_the_record_readable()
    {
        var device = sky.Playing(isWhole: true);
        // Null means the login succeeded. The reserved name, the huge level and the blocked flag
        // must all leave the record as it was, which the next lines read back.
        Assert.Null(device.Run(() => Code(device, "users-login", ("name", "system"), ("power", "much"), ("playerLevel", 1e30), ("avatar", 7), ("isBlocked", true))));
        var record = device.Run(() => device.Backend.GetPlayerFullById(device.UserId))!;
        Assert.Equal((device.Player!.name, 1, false), (record.name, record.playerLevel, record.isBlocked));
    }

    [Fact]
    public void A_login_that_fails_is_tried_again_by_itself()
    {
        var device = sky.Playing(isWhole: true);
        var (accountId, store) = ($"accounts/{device.UserId}", sky.World.Store);
        var known = store.Read(accountId)!;
        // Without the account the login cannot succeed. The record is kept in known so that it can
        // be put back unchanged.
        sky.Transact(() => store.Delete(accountId));
        device.Player!.LastLogin = default;
        device.Run(device.Get<ArenaManager>().LoginToFirebase);
        // After 30 seconds LastLogin is still default, so a failed attempt must not set it.
        Assert.Equal(default, device.Pass(30).Player!.LastLogin);
        sky.Transact(() => store.Write(accountId, known));
        // Nobody calls the login again; restoring the account and waiting must be enough. The
        // clock is read before Pass(60) runs, as C# evaluates arguments from left to right.
        Assert.Equal(sky.Clock.Now, device.Pass(60).Player!.LastLogin);
    }

    [Fact]
    public void A_letter_arrives_at_once_and_is_gone_from_the_server_when_it_is_claimed()
    {
        var device = sky.Playing(isWhole: true);
        var inbox = device.Get<PlayerMessagesManager>();
        // The rewards are text where a list belongs. This letter must be skipped without holding
        // up the valid one after it.
        Send(device, "broken", """{ "rewards": "many" }""");
        Send(device, "gift", """{ "type": 0, "rewards": [{ "rewardType": 2, "amount": 30 }], "summonCountersAdjustments": { "PREMIUM": {} } }""");
        device.Frames(1);

        // Client messages are made by the game itself and are left out, so exactly one letter from
        // the server remains.
        var letter = Assert.Single(inbox.Messages, message => !message.isClientMessage);
        Assert.Equal(("gift", RewardType.diamond, 30), (letter.key, letter.Rewards[0].rewardType, letter.Rewards[0].amount));
        Assert.NotNull(letter.summonCountersAdjustments![SummonCurrency.PREMIUM]);
        device.Do(() => inbox.ClaimMessage(letter)).Pass();
        // Claiming keeps the record and sets didCollect; after a restart the letter is no longer
        // listed.
        Assert.True((bool)sky.World.Store.Read($"messages/{device.UserId}/gift")!["didCollect"]!);
        Assert.DoesNotContain(device.Start().Get<PlayerMessagesManager>().Messages, message => message.key == "gift");
    }

    /// While signed in as another user, the player gets neither his own messages nor the other's.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_not_become_somebody_else_after_all_gets_the_letters_that_came_meanwhile(bool isServed)
    {
        // Hides the field of the same name, so that the story also runs over a served connection.
        using var sky = new Sky(isServed: isServed);
        var (other, device) = (sky.Playing(linkedAs: "Ansa"), sky.Playing(isWhole: true));
        var own = device.UserId;
        // The account "Ansa" belongs to the other player, so connecting with maySwitch moves the
        // device to that user id.
        device.Connect("Ansa", maySwitch: true).Pass();
        Assert.Equal(other.UserId, device.UserId);
        // The key holds the id of the receiver, which shows below whose letter arrived.
        foreach (var userId in new[] { own, other.UserId }) sky.Transact(() => sky.World.Store.SendInboxMessage(userId, $"to-{userId}", [], sky.Clock.Now.toTimestamp()));
        sky.Clock.Now = sky.Clock.Now.AddMinutes(2);
        device.Pass().Run(device.Get<ILocalArenaPlayerProvider>().RefreshCurrentPlayer);

        // Cancel takes the device back to its own user. It must then get its own letter, sent
        // while it was away, and not the other's.
        Assert.True(device.Run(device.Get<CloudConflictViewModel>().Cancel));
        Assert.Equal($"to-{own}", Assert.Single(device.Pass().Get<PlayerMessagesManager>().Messages, message => !message.isClientMessage).key);
    }

    [Fact]
    public void Codes_go_by_the_servers_days_and_stay_redeemed()
    {
        var device = sky.Playing(isWhole: true);
        (int Days, string Code, RedeemResult Result)[] story =
        [
            (0, "GIFT", RedeemResult.Success), (0, "TWO", RedeemResult.Success), (0, "THREE", RedeemResult.DailyLimitReached), (1, "THREE", RedeemResult.Success),
            (7, "YOUNG", RedeemResult.NewPlayersOnly), (0, "SOON", RedeemResult.Success), (-400, "GIFT", RedeemResult.AlreadyRedeemed),
        ];
        // The days add up, as each entry moves the clock on from the last. THREE fails as the
        // third code of one day and works on the next. On day 8 YOUNG is too late, but SOON has
        // become valid. Going back 400 days does not make GIFT redeemable again.
        foreach (var (days, code, result) in story)
        {
            sky.Clock.Now = sky.Clock.Now.AddDays(days);
            Assert.Equal(result, device.Run(() => Redeem(code)(device)));
        }
    }

    [Fact]
    public void A_seed_is_the_same_for_ever_and_another_for_each_user_type_and_id()
    {
        var (device, other) = (sky.Playing(isWhole: true), sky.Playing(isWhole: true));
        var first = Seeds(device);
        // A restart must not change the seeds, so they cannot depend on the running session.
        Assert.Equal(first, Seeds(device.Start()));
        // Three seeds for each of two players: all six differ, so type, id and user each have an
        // influence.
        Assert.Equal(6, first.Concat(Seeds(other)).Distinct().Count());

        static int[] Seeds(Device device) => [.. device.Run(() => device.Get<IRandomSeedBackendServices>().GetRandomSeed(default,
            new(RandomSeedFeatureType.GuildBossChest, "a"), new(RandomSeedFeatureType.GuildBossChest, "b"), new(RandomSeedFeatureType.ForgeArtifactCrafting, "a")))
            .Value.seeds.Select(seed => seed.seed)];
    }

    [Theory]
    [InlineData("offline", 0, "Connection issue, please try again later")]
    [InlineData("not logged in", 60, "Connection issue, please try again later")]
    [InlineData("silent", 60, "Request timed out, please try again later")]
    public void A_call_that_cannot_be_answered_ends_once(string failure, int seconds, string message)
    {
        var device = sky.Playing().GoOnline(failure != "offline");
        // The request goes out but no answer comes back, unlike offline, where the device knows
        // that it has no connection.
        device.Line.IsSilent = failure == "silent";
        List<string?> heard = [];
        _ = device.Begin(() => device.Get<IBackendServices>().ExecuteRemoteFunctionWithData("users-logEnergyUsage", [], _ => heard.Add("success"), error =>
        {
            heard.Add(error.message);
            // Throws on purpose: an exception from the caller's own callback must not lead to a
            // second call of either callback.
            throw new InvalidOperationException();
        }, loginRequired: failure == "not logged in"));

        // Nothing may be heard at 59 seconds; the Pass(2) below crosses the limit of 60. Offline
        // has no wait, so this check is skipped.
        if (seconds > 0) device.Pass(seconds - 1).Do(() => Assert.Empty(heard));
        device.Pass(2).Line.IsSilent = false;
        // Gives an answer that was held back the chance to arrive. It must be ignored, as the call
        // has already ended.
        device.Pass();
        Assert.Equal([message], heard);
        // Only the wait for a login reports itself, after 30 of its 60 seconds.
        Assert.Equal(failure == "not logged in", device.Analytics.Events.Exists(line => line.StartsWith("BackendLoginWaitStuck Function=users-logEnergyUsage WaitSec=30")));
    }

    [Fact]
    public async Task A_gift_that_is_in_no_save_comes_when_the_code_is_sent_again()
    {
        var device = sky.Playing(isWhole: true);
        var saved = device.SaveFile!;
        device.Line.IsSilent = true;
        var unheard = device.Begin(() => device.Get<PromoCodeRedeemer>().Redeem("GIFT"));
        // 62 seconds outlast the timeout of 60, so the client gives up while the server has
        // already handled the code.
        device.Pass(62).Line.IsSilent = false;
        device.GoOnline(true).Pass(1);
        Assert.Null(await (Task<RedeemResult?>)unheard);
        // The server has noted the code although the player got no reward, which is the state the
        // rest of the test starts from.
        Assert.True(sky.World.Store.HasSeen("promo", $"{device.UserId}/GIFT"));

        Assert.Equal(RedeemResult.Success, device.Run(() => device.Get<PromoCodeRedeemer>().Redeem("TWO")));          // another message arrives in between
        // The code succeeds despite the server's note because the gift had not reached the player.
        // Once it has, the same code is refused and the gold stays at 70.
        Assert.Equal((RedeemResult.Success, 70), (device.Run(() => device.Get<PromoCodeRedeemer>().Redeem("GIFT")), device.Data.gold));
        Assert.Equal((RedeemResult.AlreadyRedeemed, 70), (device.Run(() => device.Get<PromoCodeRedeemer>().Redeem("GIFT")), device.Data.gold));

        device.Kill();                                            // before the reward was saved
        // Puts back the save from before the gift. The server's note alone must not cost the
        // player the reward, so the code works once more.
        device.SaveFile = saved;
        device.Start();
        Assert.Equal(0, device.Data.gold);
        Assert.Equal((RedeemResult.Success, 70), (device.Run(() => device.Get<PromoCodeRedeemer>().Redeem("GIFT")), device.Data.gold));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_chosen_without_a_connection_holds_and_is_told_later(bool breaksOnTheWay)
    {
        // With true, the connection is there when the preference is set and breaks right after;
        // with false, it is missing from the start.
        var device = sky.Playing(isWhole: true).GoOnline(breaksOnTheWay).Pass(1);
        device.Do(() => device.Backend.SetPlayerPref("bells", false)).GoOnline(false).Pass(1);
        Assert.False(device.Run(() => device.Backend.GetPlayerPref("bells", defaultValue: true)));
        // The choice must survive a restart, so it cannot live in memory alone.
        Assert.False(device.Start().Run(() => device.Backend.GetPlayerPref("bells", defaultValue: true)));
        device.GoOnline(true).Pass(65);
        // Nobody sets the preference again; within 65 seconds of being online it reaches the
        // server by itself, stored as text.
        Assert.Equal("false", sky.World.Store.ReadText($"users/prefs/{device.UserId}/bells"));
    }

    [Fact]
    public void After_one_silence_nobody_waits_again_and_the_player_hears_of_it_once()
    {
        var device = sky.Playing(isWhole: true);
        List<string> toasts = [];
        device.Get<IProjectContextSignalBus>().Subscribe<PresentSimpleNotificationSignal>(toast => toasts.Add(toast.title));
        device.Line.IsSilent = true;
        // The first call waits for the whole timeout. Those after it fail at once, including one
        // that reports its failure by an exception.
        Assert.Equal(60, SecondsOf(Ask), tolerance: 1);
        Assert.Equal(0, SecondsOf(Ask), tolerance: 1);
        Assert.Equal(0, SecondsOf(async () => await Assert.ThrowsAsync<CloudException>(() => device.Backend.GetPlayerById("somebody"))), tolerance: 1);
        // Pass runs before the list is read, so the 200 seconds would show any further toast.
        Assert.Equal(["No connection"], device.Pass(200).Run(() => Task.FromResult(toasts)));

        device.Line.IsSilent = false;
        Assert.Null(device.GoOnline(true).Pass(1).Run(() => Code(device, "users-logEnergyUsage")));
        Assert.Single(toasts);

        Task Ask() => Code(device, "users-logEnergyUsage");

        double SecondsOf(Func<Task> work)
        {
            var seconds = 0;
            // Counts passed seconds of the device, not real time. Work that never completes would
            // keep this loop running.
            for (var end = device.Begin(work); !end.IsCompleted; seconds++) device.Pass(1);
            return seconds;
        }
    }

    [Fact]
    public void An_answer_is_read_as_the_caller_asks()
    {
        var device = sky.Playing();
        var backend = device.Get<IBackendServices>();
        Send(device, "map", """{ "counts": { "a": 1 } }""");
        // The default parser leaves the dictionary null without an error; a caller who needs one
        // has to ask for the advanced parser.
        Assert.Null(Ask<Counted>().Value.counts);
        Assert.Equal(1, Ask<Counted>(isAdvanced: true).Value.counts!["a"]);
        Assert.Equal("Invalid returned type, should be Boolean", Ask<bool>().Error.message);
        Assert.StartsWith("messages-markMessageAsRead() - Deserialization failure", Ask<int[]>().Error.message);
        // The same answer that cannot be read as a bool is accepted when its data is ignored.
        Assert.True(Ask<bool>(isIgnored: true).IsOk);

        // Repeats one call on the same letter and changes only the type and the way of reading, so
        // the differences come from the client.
        Result<T> Ask<T>(bool isAdvanced = false, bool isIgnored = false) => device.Run(() => backend.ExecuteRemoteFunctionWithData<T>(
            "messages-markMessageAsRead", backend.Parameters(("messageId", "map")), loginRequired: false, useAdvancedJsonParser: isAdvanced, ignoreReturnedData: isIgnored));
    }

    [Theory]
    [InlineData(true, 1, false, "1,,7")]
    [InlineData(false, 2, true, "")]
    public void Remote_values_hold_only_when_they_were_fetched(bool isOnline, int version, bool allowsAds, string blocked)
    {
        // The values must be set before the device starts. "soon" is not a number, so the delay is
        // 60 both online and offline.
        var remote = sky.World.RemoteValues;
        (remote["functions_version"], remote["allow_ads"], remote[$"system_builds_block_{BuildInfo.Platform}"], remote["offers_popup_delay_seconds"]) = ("1", "false", "1,,7", "soon");
        var device = sky.Add().GoOnline(isOnline).Start();
        var values = device.Get<ISystemValues>();
        // Offline, the built-in values 2, true and an empty list hold. Online, the empty entry in
        // "1,,7" keeps its place between the numbers.
        Assert.Equal((version, allowsAds, blocked, 60),
            (values.FunctionsVersion, device.Get<IABTests>().ShouldAllowAds, string.Join(',', values.SystemBlockedBuildNumbers), values.OffersPopupDelaySeconds));
        Assert.Equal(isOnline, device.Run(() => device.Get<IBackendServices>().ExecuteRemoteFunctionWithData<EmptyResult>("users-login", [], loginRequired: false)).IsOk);
    }

    [Fact]
    public void Who_has_chosen_to_play_offline_plays_whatever_comes_late()
    {
        var device = sky.Add();
        device.SwitchOn(shouldLoad: false);
        device.Do(device.Backend.FlagCheckDependenciesDelayed).Pass(1);
        // The late check leaves the backend waiting for a choice. Loading must finish all the
        // same, without an answer from it.
        Assert.Equal(FirebaseStates.WaitingForAuthChoice, device.Backend.Status);
        Assert.True(device.Do(device.Get<Game.Saves.IGameDataManager>().Load).Pass(1).Get<Game.Saves.IGameDataManager>().DidFinishLoading);
    }

    /// <summary>
    /// Uses the sky of the test class. A test with a sky of its own has to call the static
    /// overload, or the letter lands in the wrong world.
    /// </summary>
    void Send(Device to, string key, string json) => Send(sky, to, key, json);

    static void Send(Sky sky, Device to, string key, string json) =>
        sky.Transact(() => sky.World.Store.SendInboxMessage(to.UserId, key, JsonNode.Parse(json)!.AsObject(), sky.Clock.Now.toTimestamp()));

    /// <summary>
    /// Returns a function instead of running it, so that it fits a row of the table and can also be
    /// called directly with a device.
    /// </summary>
    static Func<Device, Task<object?>> Redeem(string code) => async device => await device.Get<PromoCodeRedeemer>().Redeem(code);

    /// The heroes whom the server has recorded after the report.
    static async Task<object?> Summoned(Device device, int hero)
    {
        var summons = device.Get<ISummonBackendServices>();
        // The serial is fixed, so a repeated call speaks of the same summon. Hero 5 twice is
        // accepted and listed once, while hero 6 after 5 gives "refused 5". A lost hero is
        // accepted but not recorded, which leaves the serial free for hero 6.
        var answer = await summons.PerformSummons(default, [new() { summonId = 2, summonSerial = 40, summonedHeroId = hero, summonedHeroAmount = 0 }]);
        return answer.IsOk ? string.Join(' ', (await summons.GetSummonsInfo(default, 2, 38, 5)).Value.summons!.Select(known => known.Value.summonedHeroId)) : $"refused {answer.Error.code}";
    }

    /// The error code of a call. Null if it succeeded.
    static async Task<object?> Code(Device device, string function, params (string, object?)[] parameters)
    {
        var backend = device.Get<IBackendServices>();
        // Success gives null and not 0, because 0 is itself an error code: a function that does
        // not exist answers with it.
        return (await backend.ExecuteRemoteFunctionWithData<EmptyResult>(function, backend.Parameters(parameters))).Error?.code;
    }

    sealed class Counted
    {
        public Dictionary<string, int>? counts { get; set; }
    }
}
