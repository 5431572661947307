/*
 * Lets raw clients talk to a running server and checks that its limits hold, and that others are
 * still served when one client goes too far. Each deed in the table does its worst and sums up
 * what it saw in one string, which the theory compares with the expected outcome. A deed gets the
 * server, the guest who misbehaves and another player from a different address, and mostly looks
 * into the server's store through its host to see what really remained. Two more tests check which
 * names others get to see and what an overfull inbox keeps.
 */
using System.Net;
using System.Text.Json.Nodes;
using Backend.Users;
using Infrastructure.Cloud;
using Network;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

/// Tests what a malicious client can do to others on the same server. Each row describes the result.
public sealed class BadGuestTests : IDisposable
{
    /// <summary>
    /// Compared as a whole, so a refusal with any other code doesn't pass for this one.
    /// </summary>
    const string Busy = "refused 429";
    /// <summary>
    /// A second loopback address. What is counted by address then hits the guest and his crowds,
    /// but not the other player.
    /// </summary>
    static readonly IPAddress elsewhere = IPAddress.Parse("127.0.0.2");

    /// <summary>
    /// The two clients are always the guest and the other player, in this order, whatever a deed
    /// calls them. An outcome must match to the letter, so numbers that may vary are first turned
    /// into words such as "few lines".
    /// </summary>
    static readonly Dictionary<string, (Func<OpenServer, RawGame, RawGame, Task<string>> Deed, string Outcome)> deeds = new()
    {
        ["buys gifts without end for a mate"] = (async (server, guest, member) =>
        {
            var guild = await Found(server, guest, "Larks");
            await member.Call("main-guilds-join", $$"""{ "guildId": "{{guild}}" }""");
            // Forty purchases in all. The length of the offer's name is part of the purchase id
            // (29-0 and 26-0), so no purchase can be dismissed as a repetition of one from the
            // other offer.
            foreach (var offer in (string[])["client.guild.shop.diamonds.20", "client.guild.shop.daily.20"])
                for (var purchase = 0; purchase < 20; purchase++)
                    await guest.Call("main-guilds-shop-memberPurchasedDiamondGuildPack", $$"""{ "purchaseId": "{{offer.Length}}-{{purchase}}", "offerId": "{{offer}}" }""");
            return $"{await server.Host.Do(world => world.Store.Children($"messages/{member.UserId}").Count)} gifts";
        }, "7 gifts"),
        ["comes into a guild and goes again without end"] = (async (server, guest, host) =>
        {
            var guild = await Found(server, host, "Larks");
            // Twenty visits could leave forty notices of coming and going. Three to seven lines in
            // the chat are accepted: the guild still hears of it, but isn't flooded.
            for (var turn = 0; turn < 20; turn++)
            {
                await guest.Call("main-guilds-join", $$"""{ "guildId": "{{guild}}" }""");
                await guest.Call("main-guilds-leave", "{}");
            }
            return await server.Host.Do(world => world.Store.Children($"chats/guilds/{guild}").Count) is > 2 and < 8 ? "few lines" : "the chat is full";
        }, "few lines"),
        ["founds one guild after another to invite somebody"] = (async (server, guest, other) =>
        {
            for (var turn = 0; turn < 10; turn++)
            {
                await Found(server, guest, $"Larks {turn}");
                await guest.Call("main-guilds-sendInvite", $$"""{ "targetUserId": "{{other.UserId}}" }""");
                await guest.Call("main-guilds-leave", "{}");
            }
            // The guild names of all letters are joined, so "Larks 9" means that a single
            // invitation is left, the one from the last guild.
            return await server.Host.Do(world => string.Concat(world.Store.Children($"messages/{other.UserId}").Select(inboxMessage => inboxMessage.Parse()["guildName"])));
        }, "Larks 9"),
        ["beats a friend without end"] = (async (server, guest, friend) =>
        {
            // The friend needs a party for his defence before he can be picked as an opponent.
            // First throws if he is missing from an offer, so he has to stay available through all
            // forty battles.
            await friend.Call("main-ruzori-player-setDefenseParty", """{ "power": 7, "characters": ["{ \"baseId\": 18 }"], "artifacts": "[]" }""");
            for (var battle = 0; battle < 40; battle++)
            {
                var offers = JsonNode.Parse(await guest.Call("main-ruzori-battle-generatePotential", """{ "count": 2 }"""))!["items"]!.AsArray();
                var offer = offers.First(offer => (string)offer!["defenderFirebaseId"]! == friend.UserId)!["potentialBattleId"];
                await guest.Call("main-ruzori-battle-report", $$"""{ "potentialBattleId": {{offer}}, "battleId": {{battle}}, "endTime": 1, "result": 1 }""");
            }
            return $"{await Battles(guest)} won, {await Battles(friend)} suffered";

            Task<int> Battles(RawGame game) => server.Host.Do(world => world.Store.Children($"arenas/ruzori/logs/{game.UserId}").Count);
        }, "40 won, 34 suffered"),
        ["invents runs on a stage, and leaves"] = (async (server, guest, honest) =>
        {
            // A run of 10 ms is refused outright. The ten runs of 5 seconds are accepted and push
            // the honest player with his 60 seconds off the board.
            var impossible = await Run(guest, 10);
            await Run(honest, 60_000);
            var crowd = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => RawGame.Enter(server.Address, elsewhere)));
            foreach (var game in crowd) await Run(game, 5_000);
            var before = await Places();
            // The accounts are deleted while their lines are still open, because the request needs
            // one. Their runs must go with them, which brings the honest player back.
            foreach (var game in crowd) await game.Ask(nameof(IServerRequests.DeleteAccount));
            foreach (var game in crowd) await game.DisposeAsync();
            return $"{impossible}, {before}, then {await Places()}";

            Task<string> Run(RawGame game, int time) => game.Call("main-stageLeaderboard-postRun", $$"""
                {
                    "stageId": "DungeonStage-Wisdom-3", "difficulty": "Normal", "timeMs": {{time}}, "turns": 3, "nonce": "{{time}}",
                    "power": 10, "characters": ["{ \"baseId\": 18 }"]
                }
                """);
            async Task<string> Places()
            {
                // Asked by the honest player himself, so this is the board as a client gets it and
                // not as it is stored.
                var boardKey = await honest.Call("main-stageLeaderboard-getLeaderboard", """{ "stageId": "DungeonStage-Wisdom-3", "difficulty": "Normal" }""");
                return boardKey.Contains(honest.UserId) ? "the honest one is there" : "the honest one is out";
            }
        }, "refused 5, the honest one is out, then the honest one is there"),
        ["asks with nothing in it"] = (async (_, guest, other) =>
        {
            await using var line = await guest.Another();
            // Waits for whichever comes first: the line closes, an answer arrives or two seconds
            // pass. Only a closed line counts as cut off. The request goes over a line of its own,
            // so the guest's first one isn't put at risk.
            await Task.WhenAny(line.Closed, line.Ask(nameof(IServerRequests.ProveName), null, null), Task.Delay(2000));
            if (!line.Closed.IsCompleted) return "may go on";
            return $"is cut off, another is answered {await other.Call("main-users-logEnergyUsage", "{}")}";
        }, "is cut off, another is answered {}"),
        ["opens lines and is silent"] = (async (server, guest, _) =>
        {
            var lines = await Task.WhenAll(Enumerable.Range(0, 70).Select(_ => guest.Another()));
            // The neighbour has the guest's address. If silent lines used up all that an address
            // may have, he couldn't get in.
            await using var neighbour = await RawGame.Enter(server.Address, elsewhere);
            var answer = await neighbour.Call("main-users-logEnergyUsage", "{}");
            foreach (var line in lines) await line.DisposeAsync();
            return $"a neighbour is answered {answer}, and {(guest.Closed.IsCompleted ? "nobody else" : "who was there stays")}";
        }, "a neighbour is answered {}, and who was there stays"),
        ["comes with many accounts to store"] = (async (server, _, other) =>
        {
            List<HttpStatusCode> answers = [];
            for (var account = 0; account < 5; account++)
            {
                // Each account stays below the limit for one account, but they share an address
                // with 2,000,000 new bytes a day. Two saves make 1,800,000, and a third would make
                // 2,700,000. Deleting an account gives nothing of that back, or all five would
                // succeed.
                await using var game = await RawGame.Enter(server.Address, elsewhere);
                answers.Add(await game.Save(new ByteArrayContent(new byte[900_000])));
                await game.Ask(nameof(IServerRequests.DeleteAccount));
            }
            return $"{string.Join(", ", answers)}; another: {await other.Save(new ByteArrayContent(new byte[900_000]))}";
        }, "OK, OK, Forbidden, Forbidden, Forbidden; another: OK"),
        ["leaves files behind"] = (async (server, guest, _) =>
        {
            var folder = SaveHistory.FolderOf(guest.UserId);
            // Written straight into the store, past the checks for uploads. Of four writes only
            // the second version of backup.sdm outlives the account: the older version, the name
            // in capitals and the other file are gone.
            foreach (var file in (string[])["backup.sdm", "backup.sdm", "BACKUP.sdm", "data.sdm"])
                await server.Host.Do(world => world.Transact(() => world.Store.PutObject($"{folder}/{file}", [1], new Dictionary<string, string>())));
            await guest.Ask(nameof(IServerRequests.DeleteAccount));
            var left = await server.Host.Do(world => world.Store.Versions(folder));
            return string.Join(", ", left.Select(version => $"{version.FileName} {version.Generation}"));
        }, "backup.sdm 2"),
        ["lets a foreign page speak"] = (async (server, _, _) =>
        {
            using var browser = new HttpClient();
            // A browser names the origin of a page by itself, but HttpClient doesn't, so it is set
            // by hand.
            browser.DefaultRequestHeaders.Add("Origin", "https://example.org");
            return $"{(await browser.GetAsync(new Uri(server.Address.Uri, ServerRoutes.Hub))).StatusCode}";
        }, "Forbidden"),
        ["comes on many lines, and asks on each"] = (async (_, guest, _) =>
        {
            var lines = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => guest.Again()));
            var calls = lines.SelectMany(line => Enumerable.Range(0, 100).Select(_ => line.Call("main-users-logEnergyUsage", "{}"))).ToList();
            // A thousand calls are under way, and after one second they are counted without
            // waiting for the rest. Fewer than 300 may be done by then, so opening more lines
            // doesn't multiply what one client gets.
            await Task.WhenAny(Task.WhenAll(calls), Task.Delay(1000));
            var answered = calls.Count(call => call.IsCompleted);
            foreach (var line in lines) await line.DisposeAsync();
            return answered < 300 ? "most have to wait" : $"{answered} are answered";
        }, "most have to wait"),
        ["listens to the chat a thousand times"] = (async (server, guest, _) =>
        {
            // The limit runs from 1 to 100, so these are a hundred different queries, each asked
            // ten times.
            for (var listener = 0; listener < 1000; listener++) await guest.Listen(listener, new("chats/global/main", "time", LimitToLast: 1 + listener % 100));
            // Counting starts only after this answer, so that what the listeners were told before
            // isn't included.
            await guest.Call("main-users-logEnergyUsage", "{}");
            var heard = 0;
            // Messages may arrive on another thread, hence the interlocked count. One chat line is
            // told 16 times, not a thousand.
            guest.Told += _ => Interlocked.Increment(ref heard);
            await guest.Call("main-chats-addChatMessage", """{ "channel": "global", "group": "main", "text": "Hello" }""");
            return $"hears {heard}";
        }, "hears 16"),
        ["stores records without end"] = (async (server, guest, _) =>
        {
            var answer = "";
            // Serial numbers go on from call to call (0 to 499, then 500 to 999), so each record
            // is new and takes up space. The loop ends with the first refusal, or after 25,000
            // records.
            for (var call = 0; call < 50 && !answer.StartsWith("refused"); call++)
                answer = await guest.Call("main-summon-performSummons", $$"""{ "summons": [{{string.Join(',', Enumerable.Range(500 * call, 500).Select(serial =>
                    $$"""{ "summonId": 1, "summonSerial": {{serial}}, "summonedHeroId": 1, "extraHeroId": 0, "summonedHeroRarity": 1 }"""))}}] }""");
            var count = await server.Host.Do(world => world.Store.Children($"summons/{guest.UserId}/1").Count);
            // The save of 500,000 bytes would fit into an empty account. It is refused because
            // records and saves draw on the same allowance, which the records have nearly used up.
            return $"{answer}, {await guest.Save(new ByteArrayContent(new byte[500_000]))}, {(count is > 2000 and < 8000 ? "some" : "all")} are there";
        }, "refused 0, Forbidden, some are there"),
        ["hides a library in a save's metadata"] = (async (_, guest, _) => $"{await guest.Save(new ByteArrayContent([1]), $$"""{ "a": "{{new string('a', 17_000)}}" }""")}", "Forbidden"),
        ["begins saves and never ends them"] = (async (_, guest, other) =>
        {
            // These uploads never finish by themselves, so one that completes has been turned away
            // by the server. The loop waits for six of them; the remaining four may hang on
            // without keeping the other player from saving.
            var saves = Enumerable.Range(0, 10).Select(_ => guest.Save(new Endless())).ToList();
            var refused = 0;
            while (refused < 6)
            {
                // Taken out of the list, or WhenAny would return the same finished one again.
                saves.Remove(await Task.WhenAny(saves));
                refused++;
            }
            return $"{refused} are refused, another's is {await other.Save(new ByteArrayContent([1]))}";
        }, "6 are refused, another's is OK"),
        ["guesses another's password, so that he waits"] = (async (_, guest, owner) =>
        {
            await owner.Own("Rowan", "open sesame");
            var answers = new List<string>();
            // Only the last of six answers matters. Six is far below the 20 guesses an address has
            // here, so it isn't that limit which answers. The owner comes from another address and
            // must get in at his first attempt.
            for (var guess = 0; guess < 6; guess++) answers.Add(await guest.Ask(nameof(IServerRequests.ProveName), "Rowan", $"open door {guess}"));
            return $"{answers[^1]}, the owner: {await owner.Ask(nameof(IServerRequests.ProveName), "Rowan", "open sesame")}";
        }, $"{Busy}, the owner: true"),
        ["proves the own name between guesses at others"] = (async (_, guest, owner) =>
        {
            await guest.Own("Guest", "open sesame");
            var answer = "";
            // Each guess is at a different name, so no single name is tried twice, and only the
            // count for the address can stop this. Proving the own name in between must not set
            // that count back, or all forty rounds would go through.
            for (var guess = 0; guess < 40 && answer != Busy; guess++)
            {
                answer = await guest.Ask(nameof(IServerRequests.ProveName), $"Lord {guess}", "open door");
                if (await guest.Ask(nameof(IServerRequests.ProveName), "Guest", "open sesame") == Busy) answer = Busy;
            }
            return answer;
        }, Busy),
        ["takes names without a kingdom"] = (async (_, guest, owner) =>
        {
            // Nobody owns the name yet. Asking for it with a password must not reserve it: the
            // owner can still take it afterwards with his own password, and the guest's code
            // doesn't sign him in.
            await guest.Ask(nameof(IServerRequests.ProveName), "Rowan", "open door");
            await owner.Own("Rowan", "open sesame");
            var code = await guest.Ask(nameof(IServerRequests.IssueCode));
            return $"{await owner.Ask(nameof(IServerRequests.ProveName), "Rowan", "open sesame")}, {await guest.Ask(nameof(IServerRequests.SignIn), new CloudCredential(IPlayerAccount.ProviderId, code))}";
        }, $"true, refused {CloudException.InvalidCredential}"),
        ["writes a chat line over many lines"] = (async (server, guest, _) =>
        {
            // The escapes reach the server as JSON, since a raw string leaves them alone. Line
            // feeds, a line separator and a mark that reverses the direction of text become one
            // space between the words, and nothing at the end.
            await guest.Call("main-chats-addChatMessage", """{ "channel": "global", "group": "main", "text": "Hello\n\n\u2028 \u202Eall\r\n" }""");
            return await server.Host.Do(world => (string)world.Store.LastChildren("chats/global/main", 1)[0].Parse()["text"]!);
        }, "Hello all"),
        ["piles marks upon a letter"] = (async (server, guest, _) =>
        {
            // Fifty combining accents on the last letter. Four may stay, so that accented writing
            // still works but can't spill over the lines above.
            await Say(guest, $"Hello{new string('\u0301', 50)}");
            return await server.Host.Do(world => (string)world.Store.LastChildren("chats/global/main", 1)[0].Parse()["text"]!);
        }, $"Hello{new string('\u0301', 4)}"),
        ["lets thirty accounts talk"] = (async (server, guest, other) =>
        {
            var crowd = await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => RawGame.Enter(server.Address, elsewhere)));
            var answers = await Task.WhenAll(crowd.Select(async (game, index) =>
            {
                await game.Call("main-users-login", $$"""{ "name": "Guest {{index}}" }""");
                // Twenty accounts try five lines each, a hundred in all, and thirty get through.
                // The limit is shared by the address, so more accounts don't help, and the other
                // player at his own address is still heard.
                return await Task.WhenAll(Enumerable.Range(0, 5).Select(line => Say(game, $"Line {line}")));
            }));
            foreach (var game in crowd) await game.DisposeAsync();
            return $"{answers.Sum(own => own.Count(answer => !answer.StartsWith("refused")))} lines, another's is {((await Say(other, "Hello")).StartsWith("refused") ? "refused" : "heard")}";
        }, "30 lines, another's is heard"),
    };

    /// <summary>
    /// New for each case, like the instance itself. The server is disposed inside the test, and so
    /// before the world it runs on.
    /// </summary>
    readonly Sky sky = new(isPeopled: false);

    /// <summary>
    /// Only the names are handed to xunit, because functions can't be serialized. This way each
    /// deed shows up as a test of its own.
    /// </summary>
    public static TheoryData<string> Deeds => [.. deeds.Keys];

    public void Dispose() => sky.Dispose();

    [Theory, MemberData(nameof(Deeds))]
    public async Task Whatever_a_bad_guest_does_stays_within_bounds(string name)
    {
        // Small limits, so that a few uploads or guesses reach them. The sizes and counts in the
        // deeds are chosen to fit these numbers and have to change with them.
        using var server = new OpenServer(
            sky.World, "--Limits:StoredBytes=1000000", "--Limits:NewBytesPerAddressAndDay=2000000", "--Limits:GuessesPerAddressAndHour=20");
        await using var guest = await RawGame.Enter(server.Address, elsewhere);
        await using var other = await RawGame.Enter(server.Address);
        await guest.Call("main-users-login", """{ "name": "Guest" }""");
        await other.Call("main-users-login", """{ "name": "Rowan" }""");
        var (deed, outcome) = deeds[name];
        Assert.Equal(outcome, await deed(server, guest, other));
    }

    /// <param name="shown">The name that others see. If it is already used, the first free variant.</param>
    [Theory]
    [InlineData("Ansa", "Ansa")]
    [InlineData("  Ansa\u00A0 B.\u200B ", "Ansa B.")]
    [InlineData("Rowan ", "Rowan2")]
    [InlineData("R\u043Ew\u0430n", "Wanderer2")]                  // with Cyrillic letters
    [InlineData("\uFF32owan", "Rowan2")]                          // with a full-width letter
    [InlineData("S\u0443stem", "Wanderer2")]
    [InlineData("S.Y.S.T.E.M.", "Wanderer2")]
    [InlineData("\u3164", "Wanderer2")]                           // an invisible letter
    [InlineData("", "Wanderer2")]
    [InlineData("Rowan\uFE0F", "Wanderer2")]                      // with an invisible variation selector
    [InlineData("\u13A1owan", "Wanderer2")]                       // with a Cherokee letter
    public async Task Nobody_looks_like_another_or_like_the_game(string name, string shown)
    {
        // "Rowan " is trimmed and the full-width R becomes a plain one, so both turn into the
        // taken name and get a 2. Cyrillic or Cherokee lookalikes are not translated: such a name
        // is replaced altogether, like one that is empty, invisible or resembles the system's.
        using var server = new OpenServer(sky.World);
        await using var guest = await RawGame.Enter(server.Address);
        await using var other = await RawGame.Enter(server.Address);
        // Has to come first, so that the name is taken when the guest asks for it.
        await other.Call("main-users-login", """{ "name": "Rowan" }""");
        // Built as an object so that the serializer escapes the unusual characters.
        await guest.Call("main-users-login", new JsonObject { ["name"] = name }.ToJsonString());
        Assert.Equal(shown, await server.Host.Do(world => (string)world.Store.Read($"users-public/{guest.UserId}")!["name"]!));
    }

    /// Seven hundred messages for an absent player. A third has been collected, and a third are rewards from guild members.
    [Fact]
    public async Task An_inbox_that_is_too_full_keeps_the_oldest_goods_and_is_read_in_pages()
    {
        using var server = new OpenServer(sky.World);
        await using var game = await RawGame.Enter(server.Address);
        // Count is there to run the body for each of the 700 days, all in one transaction. The day
        // serves as the time, so a lower number means an older letter.
        await server.Host.Do(world => world.Transact(() => Enumerable.Range(0, 700).Count(day =>
        {
            world.Store.SendInboxMessage(game.UserId, $"letter-{day}", new() { ["type"] = 4, ["sysType"] = day % 3 == 0 ? 12 : 5 }, day);
            // Marks the letter as collected and keeps its time, so its age stays the same.
            if (day % 3 == 1) world.Store.Write($"messages/{game.UserId}/letter-{day}", new JsonObject { ["didCollect"] = true, ["time"] = day });
            return true;
        })));
        var kept = JsonNode.Parse(await game.Ask(nameof(IServerRequests.Read), new DatabaseQuery($"messages/{game.UserId}", "didCollect", "false")))!.AsObject();
        // 234 gifts from members and 233 other letters are uncollected, 467 together. Gifts may be
        // dropped for lack of room, but at least 167 of them must remain.
        Assert.InRange(kept.Count, 400, 500);
        // Days 2, 5 and so on up to 698, the letters that are neither collected nor from members.
        // Not one of them may be lost.
        Assert.All(Enumerable.Range(0, 233), turn => Assert.True(kept.ContainsKey($"letter-{3 * turn + 2}")));
        Assert.True(kept.ContainsKey("letter-0"));
        // This letter was collected. Its id must not be accepted a second time, or its goods could
        // be collected again.
        Assert.False(await server.Host.Do(world => world.Transact(() => world.Store.SendInboxMessage(game.UserId, "letter-1", [], 0))));
    }

    /// Founds a guild and returns its id.
    static async Task<string> Found(OpenServer server, RawGame game, string name)
    {
        await game.Call("main-guilds-create", $$"""
            {
                "name": "{{name}}", "tag": "LARK", "bannerColor": "B3392FFF", "regionId": "DE", "requiredPower": 0,
                "joinType": 0, "daysToAutoKick": 0, "bannerShape": 0, "bannerSymbol": 0
            }
            """);
        // Read from the founder's own record and not from the answer, so the guild is really in
        // the store when a deed goes on.
        return await server.Host.Do(world => (string)world.Store.Read($"users/{game.UserId}")!["guild"]!["guildId"]!);
    }

    /// <summary>
    /// The text is put into the JSON as it is, so it must not contain quotes or backslashes that
    /// aren't meant as escapes.
    /// </summary>
    static Task<string> Say(RawGame game, string text) => game.Call("main-chats-addChatMessage", $$"""{ "channel": "global", "group": "main", "text": "{{text}}" }""");

    /// An upload that never ends.
    sealed class Endless : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            // A tenth of what is announced is sent and flushed, so that the server has begun to
            // receive when the upload stalls.
            await stream.WriteAsync(new byte[100_000]);
            await stream.FlushAsync();
            await Task.Delay(Timeout.Infinite);
        }

        protected override bool TryComputeLength(out long length)
        {
            // Announces a length that will never arrive. It equals the limit for stored bytes in
            // the test and doesn't exceed it, so the size alone is no reason to refuse.
            length = 1_000_000;
            return true;
        }
    }
}
