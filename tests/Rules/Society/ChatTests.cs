/*
 * Tests the rules for chat messages at two levels. The first three tests call the server functions
 * through a Crowd and compare error codes, where null means that the message was accepted. The
 * last one drives the game's own chat service on a simulated device, so that sending, listening,
 * loading and deleting are checked together. Each test builds its own world and moves its clock by
 * hand, because bans, repeated notices and quick sending depend on time.
 */
using System.Text.Json.Nodes;
using Backend.Chats;
using Game.Chat;
using Infrastructure.Wiring;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

public sealed class ChatTests
{
    /// <summary>
    /// Start of the user ids that the last test takes for simulated players. It marks the lines
    /// written by TellTwoAtOnce and lets IsOwn and LastKey leave such lines out.
    /// </summary>
    const string Others = "lord-";

    [Fact]
    public void Who_is_banned_writes_nowhere_until_the_time_is_over()
    {
        using var crowd = new Crowd(2);
        // Founding a guild gives user 0 a guild chat, without which the ban could be tried only in
        // the global one.
        Assert.Null(crowd.Found(0, "Quiet Ones"));
        // The 60_000 milliseconds equal the minute that passes below, so the clock then stands
        // exactly at the end of the ban, and at that moment writing must already work.
        crowd.World.Transact(() => crowd.World.Store.BanFromChats(crowd[0], crowd.Now + 60_000));
        // The ban covers the global chat, the guild chat and recruiting messages alike, while user
        // 1 can still write: it belongs to the user, not to the channel.
        Assert.Equal((403, 403, 403, null), (Say(0, "global", "main"), Say(0, "guilds", crowd.Home(0)!), crowd.Call(0, "chats-postRecruitingMessage"), Say(1, "global", "main")));
        crowd.Pass(TimeSpan.FromMinutes(1));
        Assert.Null(Say(0, "global", "main"));

        int? Say(int user, string channel, string group) => crowd.Call(user, "chats-addChatMessage", ("channel", channel), ("group", group), ("text", "Hello"));
    }

    [Fact]
    public void Braces_hide_no_bad_word()
    {
        using var crowd = new Crowd(1);
        // Without its braces, "You {{id}io}t" reads "You idiot", so it must get the same 402. A
        // blank text is refused with 5, as malformed rather than rude.
        Assert.Equal((402, 402, 5, null), (Say("You idiot"), Say("You {{id}io}t"), Say(" "), Say("You hero")));

        int? Say(string text) => crowd.Call(0, "chats-addChatMessage", ("channel", "global"), ("group", "main"), ("text", text));
    }

    [Fact]
    public void Who_comes_and_goes_in_turn_fills_no_chat_and_the_last_word_about_them_is_true()
    {
        using var crowd = new Crowd(2);
        Assert.Null(crowd.Found(0, "Open Doors"));
        var guild = crowd.Home(0)!;
        for (var turn = 0; turn < 3; turn++)
        {
            Go("guilds-leave");
            Go("guilds-join");
        }
        // Three rounds leave only one line of each kind: a newer notice takes the place of the
        // older one, and the order shows that joining came last.
        Assert.Equal(["left", "joined"], Told());
        // After an hour the earlier pair is history, so the next leaving adds a third line instead
        // of replacing one.
        crowd.Pass(TimeSpan.FromHours(1));
        Go("guilds-leave");
        Assert.Equal(["left", "joined", "left"], Told());

        // The error code is dropped on purpose: the first leaving comes before user 1 has ever
        // joined. The minute afterwards gives each step its own time.
        void Go(string way)
        {
            crowd.Call(1, way, ("guildId", guild));
            crowd.Pass(TimeSpan.FromMinutes(1));
        }

        // Reads the stored lines of the guild chat that concern user 1. Whatever lacks the word
        // "joined" counts as "left".
        IEnumerable<string> Told() => crowd.World.Transact(() => crowd.World.Store.Children($"chats/guilds/{guild}")).Select(line => line.Parse())
            .Where(line => (string?)line["userId"] == crowd[1]).Select(line => ((string)line["text"]!).Contains("joined") ? "joined" : "left");
    }

    [Fact]
    public void Messages_come_in_order_and_only_real_deletions_are_told()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        using var own = device.Get<Container>().Create<ChatBackendServices>();       // the game itself has already subscribed
        var (chat, channel) = ((IChatBackendServices)own, ChatChannel.Global());
        List<string> received = [], deleted = [];
        chat.OnChatMessageReceived += (group, message) =>
        {
            if (IsOwn(message)) received.Add($"{group} {message.text}");
        };
        // Not filtered by IsOwn, unlike the handler above, so a false report about a simulated
        // player's line would show up too.
        chat.OnChatMessageDeleted += (_, message) => deleted.Add(message.text!);

        Send("one");
        device.Do(() => Assert.True(chat.SetChatChannelListenerMode(channel, ChatChannelListenerMode.Preview))).Pass(1);
        // Asking again for the mode that is already set changes nothing and returns false.
        device.Do(() => Assert.False(chat.SetChatChannelListenerMode(channel, ChatChannelListenerMode.Preview)));
        // "one" was sent before the listener existed, so subscribing must deliver the latest line.
        Assert.Equal("main one", received[^1]);
        Send("two");
        // Separates the two messages before from the four after, since the server answers 405 to
        // whoever sends too many in a row.
        sky.Clock.Now = sky.Clock.Now.AddSeconds(11);
        foreach (var text in (string[])["three", "four", "five", "six {name} {{hello}} { } {} <b> {0123456789abcdef0123456789ab}"]) Send(text);
        // Only the braces around the run of 28 letters and digits disappear; all other braces and
        // the tag arrive unchanged.
        Assert.Equal(["main two", "main three", "main four", "main five", "main six {name} {{hello}} { } {} <b> 0123456789abcdef0123456789ab"], received[^5..]);
        // Line keys are times, so the two new lines come directly after the last own one and reach
        // the listener in one step. That must not look like a deletion.
        TellTwoAtOnce(after: long.Parse(LastKey()));
        Assert.Empty(deleted);

        // LastKey still names "six", and loading stops before that key, so "five" is the newest
        // line in the history and the one deleted next.
        var history = device.Run(() => chat.LoadOlderChatMessages(channel, 0, LastKey())).Value.Where(IsOwn).ToArray();
        Assert.Equal(["one", "two", "three", "four", "five"], history.Select(message => message.text).TakeLast(5));
        device.Run(() => chat.DeleteChatMessage(channel, history[^1]));
        device.Pass(1);
        Assert.Equal(["five"], deleted);

        void Send(string text)
        {
            Assert.True(device.Run(() => chat.SendChatMessage(text, channel)).IsOk);
            device.Pass(1);
        }

        void TellTwoAtOnce(long after)
        {
            sky.World.Transact(() =>
            {
                foreach (var time in (long[])[after + 1, after + 2])
                    sky.World.Store.Write($"{channel.ListenPath}/{time}", new JsonObject { ["text"] = "Hail!", ["userId"] = $"{Others}1", ["time"] = time });
            });
            device.Pass(1);
        }

        // Searches the whole line for the prefix, so no text sent by this test may contain it.
        string LastKey() => sky.World.Transact(() => sky.World.Store.Children(channel.ListenPath)).Last(line => !line.Json.Contains(Others)).Key;

        static bool IsOwn(ChatMessage message) => !message.userId!.StartsWith(Others);     // simulated players can write at any time
    }
}
