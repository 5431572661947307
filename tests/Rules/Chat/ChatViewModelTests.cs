/*
 * Drives a GlobalChatViewModel against a chat backend in memory and compares what it shows with
 * short strings. Send starts a message and exposes its pending answer, Answer completes it, and
 * Hear raises a message as if the server had pushed it, so a test decides in which order answer
 * and echo arrive. Calls that touch the view model's state go through the device's Do or Run. The
 * nested Line records listener modes and serves the pages of history that a test has put there.
 */
using Game.Chat;
using Game.Cloud;
using Infrastructure.Localization;
using Infrastructure.Values;
using Infrastructure.Wiring;
using Tests.Cloud;
using Xunit;
using static Game.Chat.ChatMessage;

namespace Tests.Chat;

/// A channel in which only the test writes messages.
public sealed class ChatViewModelTests : IDisposable
{
    readonly Sky sky = new(isPeopled: false);
    readonly Line line = new();
    readonly Device device;
    readonly GlobalChatViewModel chat;

    public ChatViewModelTests()
    {
        device = sky.Playing(isWhole: true);
        // Passing line explicitly makes the view model talk to this test's backend.
        chat = device.Get<Container>().Create<GlobalChatViewModel>(line);
        device.Do(chat.Initialize);
    }

    /// <summary>
    /// Messages in the order of their index, with "…" after one still being sent and "!" after one
    /// that failed.
    /// </summary>
    string Shown => string.Join(' ', Enumerable.Range(0, chat.ItemCount).Select(chat.GetMessage)
        .Select(message => message.text + (message.isSending ? "…" : message.didHaveErrorSending ? "!" : "")));

    public void Dispose()
    {
        // The view model goes first, while the device and sky it runs on still exist.
        device.Do(chat.Dispose);
        sky.Dispose();
    }

    [Fact]
    public void An_own_message_is_seen_at_once_and_never_twice()
    {
        Send("hi", out var first);
        Send("hi", out var second);
        Assert.Equal("hi… hi…", Shown);
        // The echo comes before either answer. It confirms just one of the two equal texts, so the
        // other stays pending.
        Hear("1", "hi", time: Now, device.UserId);
        Assert.Equal("hi… hi", Shown);
        Answer(first, "1");
        // Here the answer comes before the echo, and the key "2" it brings keeps the echo from
        // being added again.
        Answer(second, "2");
        Hear("2", "hi", time: Now, device.UserId);
        Assert.Equal("hi hi", Shown);

        // The echoed text differs from the one sent, so text alone cannot match them. The key in
        // the answer joins the two.
        Send("{foo}", out var third);
        Hear("3", "foo", time: Now + 1, device.UserId);           // as the server stores it
        Answer(third, "3");
        Assert.Equal("hi hi foo", Shown);
    }

    [Theory]
    [InlineData(402, "Guilds.ChatOffensiveMessageError")]
    [InlineData(403, "Guilds.YouAreBannedFromChat")]
    [InlineData(404, "Guilds.ChatGenericError")]
    [InlineData(405, "Guilds.ChatModeratedMessageError")]
    public void What_failed_tells_why_and_can_be_sent_again(int code, string reason)
    {
        Send("oh", out var sending);
        device.Do(() => sending.SetResult(new(new("no", code), ResultErrorReportMode.None)));
        Hear("1", "oh", time: Now, device.UserId);                 // another message with the same text
        // A failed message is not confirmed by an echo with its text; both remain.
        Assert.Equal("oh! oh", Shown);
        var failed = chat.GetMessage(0);
        Assert.Equal(reason.Translate(), failed.errorText);

        device.Do(() => _ = chat.RetrySendMessage(failed));
        Assert.Equal("oh… oh", Shown);
        // The retry has called SendChatMessage again, so line.Sending is a new source. An
        // exception has to end as a failed message just like an error result.
        device.Do(() => line.Sending.SetException(new InvalidOperationException("The line is dead.")));
        Assert.Equal("oh! oh", Shown);
    }

    [Fact]
    public void Only_what_others_said_after_the_last_look_is_unread()
    {
        Hear("1", "seen", time: 100);
        device.Do(chat.MarkLastMessageAsRead);
        var news = 0;
        chat.OnNewUnreadMessageAdded += () => news++;
        Hear("2", "new", time: 101);
        Hear("3", "mine", time: 102, device.UserId);
        Hear("4", "notice", time: 103, type: Types.System);
        Hear("5", "newer", time: 104);
        Hear("0", "late", time: 50);
        // Only "new" and "newer" count: "mine" is the player's own, "notice" is a system message,
        // and "late" is older than the last one read. The event is raised four times for five
        // messages, so it must not be used as the unread count.
        Assert.Equal(((2, false), 4), (chat.UnreadMessagesCount(), news));

        device.Do(() => device.Player!.MuteOnlinePlayer("friend", toMute: true));
        // Muting also removes messages already shown, here including the one last read. The system
        // notice stays, although it has the same user id.
        Assert.Equal("mine notice", Shown);
        Assert.Equal((0, true), chat.UnreadMessagesCount());       // the number of unread messages before these is unknown
    }

    [Fact]
    public void Whoever_comes_back_late_starts_from_the_new_window()
    {
        Hear("1", "old", time: 1);
        Send("unsent", out _);
        device.Do(() => chat.SetChatScreenVisible(true));
        // Preview was set by Initialize. Opening the screen changes the mode, and the next message
        // heard begins a new window.
        Assert.Equal([ChatChannelListenerMode.Preview, ChatChannelListenerMode.Open], line.Modes);
        Hear("1", "old", time: 1);
        Assert.Equal("old unsent…", Shown);

        device.Do(() => chat.SetChatScreenVisible(false));
        Hear("7", "fresh", time: 70);
        // The message at time 70 is the first of the new window, so "old" is dropped. The unsent
        // one is kept, as the server does not know it yet.
        Assert.Equal("fresh unsent…", Shown);
    }

    [Fact]
    public void What_nobody_heard_leaves_no_hole()
    {
        Hear("1", "old", time: 1);
        Hear("9", "newest", time: 9);                              // the last of many messages that arrived while the computer was asleep
        device.Do(() => chat.SetChatScreenVisible(true));
        Hear("5", "first", time: 5);
        // The window begins at time 5: what is older is dropped because messages between may be
        // missing, while the one at time 9 stays.
        Assert.Equal(("first newest", true), (Shown, chat.CanLoadOlderMessages));
    }

    [Fact]
    public void History_comes_by_pages_until_it_ends()
    {
        Assert.Equal(0, Older(50));                                // without a message, there is nothing to load older ones for
        Hear("9000", "now", time: 9000);
        Assert.Equal((50, true), (Older(50), chat.CanLoadOlderMessages));
        // A page of 50 leaves more to expect, while one of 49 marks the end of the history.
        Assert.Equal((49, false), (Older(49), chat.CanLoadOlderMessages));
        Assert.Equal((100, "now"), (chat.ItemCount, chat.GetMessage(99).text));

        for (var i = 1; i <= 401; i++) Hear($"{9000 + i}", "more", time: 9000 + i);
        // The 100 messages plus 401 make 501. The list holds 500, so the oldest, 8901, is dropped.
        Assert.Equal((500, "8902"), (chat.ItemCount, chat.GetMessage(0).key));

        int Older(int count)
        {
            // Times run without a gap up to the oldest shown. With 1 item and a count of 50 they
            // are 8950 to 8999; with 51 items and 49, 8901 to 8949.
            line.Page = [.. Enumerable.Range(1, count).Select(i => 9000 - chat.ItemCount - count + i).Select(time => new ChatMessage { key = $"{time}", text = "before", time = time, userId = "friend" })];
            return device.Run(() => chat.LoadOlderMessages(default));
        }
    }

    [Fact]
    public void A_report_brings_what_was_said_around_it()
    {
        for (var i = 0; i < 40; i++) Hear($"{i}", $"line {i}", time: i, type: i == 12 ? Types.System : Types.Standard);
        var report = chat.GetMessagesToReport(chat.GetMessage(25));
        Assert.Equal((30, "line 4", "==> REPORTED MESSAGE: line 25", "line 34"), (report.Count, report[0], report[20], report[^1]));
        Assert.Equal(["==> REPORTED MESSAGE: line 0", "line 1"], chat.GetMessagesToReport(chat.GetMessage(0))[..2]);
        device.Do(() => device.Player!.MuteOnlinePlayer("friend", toMute: true));
        // The message is looked up by its key, and muting has removed it from the chat.
        Assert.Empty(chat.GetMessagesToReport(new() { key = "3" }));
    }

    long Now => (sky.Clock.Now.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    void Send(string text, out TaskCompletionSource<Result<AddChatMessageResponseDTO>> sending)
    {
        device.Do(() => _ = chat.SendMessage(text));
        // Read only after SendMessage has run, because SendChatMessage replaces the source on each
        // call.
        sending = line.Sending;
    }

    void Answer(TaskCompletionSource<Result<AddChatMessageResponseDTO>> sending, string key) => device.Do(() => sending.SetResult(new(new AddChatMessageResponseDTO { key = key })));

    void Hear(string key, string text, long time, string? from = "friend", Types type = Types.Standard) =>
        device.Do(() => line.Say(new() { key = key, text = text, time = time, userId = from, type = type }));

    sealed class Line : IChatBackendServices
    {
        public event Action<string, ChatMessage>? OnChatMessageReceived;
        public event Action<string, ChatMessage>? OnChatMessageDeleted { add { } remove { } }

        public List<ChatChannelListenerMode> Modes { get; } = [];
        public TaskCompletionSource<Result<AddChatMessageResponseDTO>> Sending { get; private set; } = new();
        public List<ChatMessage> Page { get; set; } = [];

        public void Say(ChatMessage message) => OnChatMessageReceived?.Invoke("main", message);

        public bool SetChatChannelListenerMode(ChatChannel? channel, ChatChannelListenerMode mode)
        {
            // A repeated mode is refused and not recorded, so Modes lists changes only.
            if (Modes is [.., var last] && last == mode) return false;
            Modes.Add(mode);
            return true;
        }

        /// <summary>
        /// Ignores the time and key asked for; the test must set a fitting Page beforehand.
        /// </summary>
        public Task<Result<List<ChatMessage>>> LoadOlderChatMessages(ChatChannel? channel, long time, string? key, CancellationToken token) =>
            Task.FromResult<Result<List<ChatMessage>>>(new(Page));

        public Task<Result<AddChatMessageResponseDTO>> SendChatMessage(string msg, ChatChannel channel, CancellationToken token) => (Sending = new()).Task;
        public Task<Result<EmptyResult>> DeleteChatMessage(ChatChannel channel, ChatMessage message, CancellationToken token) => throw new NotSupportedException();
        public Task<Result<AddChatMessageResponseDTO>> PostRecruitingMessage(CancellationToken token) => throw new NotSupportedException();
    }
}
