/*
 * Plays the chats as a signed-in player: writing, deleting, muting, being banned, keeping drafts,
 * and reading a guild's chat outside the chat screen. KingdomJourneyTests.Play hands each test its
 * game and player. Where other people or the backend must act, the tests write straight into the
 * local cloud's world and wait until the game shows it. The test of older messages needs no cloud:
 * it feeds the message view from Talk, a list in memory whose loading the test completes itself.
 */
using System.Text.Json.Nodes;
using Backend.Chats;
using Backend.Local;
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Chat;
using Game.Chat.Messages;
using Game.Cloud;
using Game.Guilds;
using Game.Home;
using Game.Identity;
using Game.Players;
using Game.Profiles.Others;
using Game.Settings;
using Game.Spare;
using Game.Widgets.Lists;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.Chat;

public sealed class ChatJourneyTests
{
    [Fact]
    public void From_home_one_reads_writes_and_takes_a_word_back() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        // The preview is absent until the player has signed in.
        game.Miss("MiniChat").SignIn();
        var mini = game.Kingdom.Get<MiniChatViewModel>();
        game.Until(() => mini.PreviewCount == 2, "hear the others").SavePicture("Chat-Home");
        // The chat's rules come first; they must be accepted before anything can be written.
        game.Tap("MiniChat").See("I promise").Settled().Tap("I promise").Miss("I promise").Settled();

        // Placeholder and markup are typed on purpose: this text must appear letter for letter,
        // whereas {name} in a later message turns into the player's name.
        game.Tap("TextFieldBackground").Type("Hello {all} </noparse><b>").Press(Key.Enter).See("Hello {all} </noparse><b>");
        game.Type(" ").Press(Key.Enter).Type("{name} waves").Press(Key.Enter).See($"{player.name} waves").Press(Key.Escape);
        game.Settled().Tap("Hello {all} </noparse><b>").Settled().SavePicture("Chat-Own");
        game.Tap("DeleteMessage").See("Delete this message*").Settled().Tap("Delete").Miss("Hello {all} </noparse><b>");

        game.Settled().Tap("PlayerAvatarCell").See("Mute").Settled().SavePicture("Chat-Profile");
        var chat = game.Kingdom.Get<GlobalChatViewModel>();
        // Remembers which message the report points at while the profile is open. Thirty newer
        // messages must not shift it, nor count as unread.
        var reported = Reported();
        HearMuch();
        Assert.Equal((reported, 0), (Reported(), chat.UnreadMessagesCount().count));
        var heard = chat.ItemCount;
        // The count is taken after the flood, so a drop can only come from muting, which removes
        // messages already heard.
        game.Tap("Mute").Until(() => chat.ItemCount < heard, "hear less").Press(Key.Escape).Miss("ArenaPlayerProfileView");

        // The value is the time at which the ban ends: the largest number bans for good, and 0
        // lies in the past and so lifts the ban.
        Ban(until: long.MaxValue);
        game.Tap("TextFieldBackground").Type("Oh").Press(Key.Enter).See("You can’t write here*").SavePicture("Chat-Refused");
        Ban(until: 0);
        // With the ban lifted, a tap on the refused message clears the notice and keeps the text.
        game.Settled().Tap("Oh").Miss("You can’t write here*").See("Oh");

        game.Press(Key.Escape).Miss("TextFieldBackground");
        game.Do(() => game.Kingdom.Get<PlayerSettings>().Set(PlayerSettings.ShowChatPreview, 0));
        game.Miss("MiniChat").SavePicture("Chat-Home-Off");

        // Takes the report text from the profile's saved state. Single expects exactly one line
        // that starts with the arrow, the mark of the reported message.
        string Reported() => ((ArenaPlayerProfileView.State)game.Shown<ArenaPlayerProfileView>()!.SaveState()!).SupportBottomData!()!.Split('\n').Single(line => line.StartsWith("==>"));

        void HearMuch()
        {
            // Times go on from the newest message, so the new ones sort after it: if that has time
            // 100, "Fresh 1" to "Fresh 30" get 101 to 130. The time serves as key in the store and
            // as a field of the message.
            var (world, last) = (((LocalCloud)game.Host.Services.Get<ICloud>()).World, chat.GetMessage(chat.ItemCount - 1).time);
            for (var time = last + 1; time <= last + 30; time++)
                world.Transact(() => world.Store.Write($"chats/global/main/{time}", new JsonObject { ["text"] = $"Fresh {time - last}", ["type"] = 0, ["userId"] = "somebody", ["time"] = time }));
            game.Until(() => Enumerable.Range(0, chat.ItemCount).Any(index => chat.GetMessage(index).text == "Fresh 30"), "hear them").Settled();
        }

        void Ban(long until)
        {
            var world = ((LocalCloud)game.Host.Services.Get<ICloud>()).World;
            world.Transact(() => world.Store.BanFromChats(game.Kingdom.Get<IFirebaseManager>().UserId!, until));
        }
    });

    [Fact]
    public void A_message_half_typed_stays_in_its_chat_and_goes_with_the_guild() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        game.SignIn();
        game.Until(() => game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer is { IsReady: true }, "be known");
        ChatSceneTests.Join(game);
        // Rules and welcome are marked as seen, so that neither stands in the way of the text
        // field. The guild's id is known only after Join.
        player.SetGlobalChatRulesShown();
        player.SetWelcomeMessageShownForGuild(game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId);
        Open(ChatTab.Guild);
        // Typed without Enter, so the words remain a draft of the guild's chat.
        game.Tap("TextFieldBackground").Type("Only for us").See("Only for us");
        Open(ChatTab.Global);
        game.Miss("Only for us").Tap("TextFieldBackground").Type("Hello wor");
        Open(ChatTab.Guild);
        game.See("Only for us").Miss("Hello wor");
        // Leaving the guild must drop its draft but spare the one in the world chat.
        game.Open(() => game.Kingdom.Get<IGuildBackendServices>().LeaveGuild(game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId!));
        game.Miss("TextFieldBackground");
        Open(ChatTab.Global);
        game.See("Hello wor").Miss("Only for us");
        // Joining again shows that the draft was really dropped and not just hidden while there
        // was no guild.
        ChatSceneTests.Join(game);
        Open(ChatTab.Guild);
        game.See("TextFieldBackground").Miss("Only for us");

        void Open(ChatTab tab)
        {
            game.Open(() => game.Kingdom.Get<IChatScreenUIController>().ShowChatScreen(tab));
            game.Settled();
        }
    });

    [Fact]
    public void A_guilds_chat_can_stand_in_any_screen() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        game.SignIn();
        game.Until(() => game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer is { IsReady: true }, "be known");
        ChatSceneTests.Join(game);
        game.Do(() =>
        {
            // Builds the chat by hand in a panel of the home screen, so it has to work without the
            // chat screen and its controller.
            var panel = game.Host.Scene.Root.GetAll<KingdomScreen>(includeInactive: false).Single().Object.Child("Panel").Fill();
            panel.Add(new GuildChatView { chatView = ChatView.Build(panel) });
        });
        var (world, guild) = (((LocalCloud)game.Host.Services.Get<ICloud>()).World, game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId);
        var time = game.Kingdom.Get<ITimeProvider>().Now.toTimestamp() + 1;
        world.Transact(() => world.Store.Write($"chats/guilds/{guild}/{time}", new JsonObject { ["text"] = "To the spider!", ["type"] = 0, ["userId"] = "somebody", ["time"] = time }));
        game.See("To the spider!");
    });

    [Fact]
    public void Older_messages_come_in_above_without_moving_what_is_read() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        var (talk, place) = (new Talk(), game.Host.Scene.Root.GetAll<KingdomScreen>(includeInactive: false).Single().Object.Child("Panel").Fill());
        game.Do(() => ChatMessagesDisplayView.Build(place).InitWithViewModel(talk));
        game.Settled();
        var list = place.GetAll<SmartScroll>(includeInactive: false).Single().ScrollRect;
        game.Do(() =>
        {
            list.OnWheel(default, distance: 1);                        // from here on, the list doesn't scroll to new messages
            // Scrolls close to the old end of the list, near enough for the view to ask for older
            // messages.
            list.Normalized = new(0, .985f);
        });
        game.Until(() => talk.Older is not null, "ask for more").Settled();
        // Remembers the message and not its row, so HeightOf still finds it if the list gives it
        // another row.
        var read = place.GetAll<ChatPlayerMessageView>(includeInactive: false).Skip(2).First().Message;

        var height = HeightOf(read);
        // Fifty messages are put in above; without a correction of the scroll position, the one
        // being read would move down.
        game.Do(talk.Hear);
        game.Settled();
        Assert.Equal(height, HeightOf(read), tolerance: 1f);

        float HeightOf(ChatMessage message) => place.GetAll<ChatPlayerMessageView>(includeInactive: false).Single(row => row.Message == message).WorldPosition.Y;
    });

    /// <summary>
    /// Holds 200 messages and leaves a request for older ones pending until Hear is called, so the
    /// test decides when they arrive.
    /// </summary>
    sealed class Talk : IChatMessageDisplayViewModel
    {
        readonly List<ChatMessage> messages = [.. Enumerable.Range(0, 200).Select(Say)];

        public event Action? OnDataChanged;

        public TaskCompletionSource<int>? Older { get; private set; }
        public int ItemCount => messages.Count;
        public bool ShouldShowGuildTags => false;
        public string ReportSource => "";
        /// <summary>
        /// False from the first request on, even once that is answered, so the view has no reason
        /// to ask twice.
        /// </summary>
        public bool CanLoadOlderMessages => Older is null;

        public ChatMessage GetMessage(int index) => messages[index];
        public void MarkLastMessageAsRead() { }
        public List<string> GetMessagesToReport(ChatMessage messageToReport) => [];
        public Task<int> LoadOlderMessages(CancellationToken cancellationToken) => (Older = new()).Task;

        /// <summary>
        /// May be called only after LoadOlderMessages, since Older is null until then. The messages
        /// are inserted and announced before the task completes, so whoever awaits the count of 50
        /// finds them in place.
        /// </summary>
        public void Hear()
        {
            messages.InsertRange(0, Enumerable.Range(0, 50).Select(Say));
            OnDataChanged?.Invoke();
            Older!.SetResult(50);
        }

        static ChatMessage Say(int number) => new() { text = $"Word {number}", userId = "somebody", time = number };
    }
}
