/*
 * Samples the chat screen in three states: the world chat, the guild tab without a guild, and the
 * guild tab after joining one. Prepare signs in, waits for the arena player and fills the world
 * chat; Join relies on that player being there. ChatJourneyTests uses Join as well.
 */
using System.Text.Json.Nodes;
using Backend.Local;
using Game.Chat;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Chat;

public sealed class ChatSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ChatScreenScene.Name) { Name = "Chat-World", Opening = game => Open(game, ChatTab.Global) },
        new(ChatScreenScene.Name) { Name = "Chat-NoGuild", Opening = game => Open(game, ChatTab.Guild) },
        new(ChatScreenScene.Name)
        {
            Name = "Chat-Guild",
            Opening = game =>
            {
                Join(game);
                Open(game, ChatTab.Guild);
            },
        },
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        game.Player.SetGlobalChatRulesShown();
        game.SignIn();
        game.Until(() => game.Kingdom.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer is { IsReady: true }, "be known");
        // The time is read once, so the messages get now + 1 to now + 3 and keep their order
        // however long the writes take.
        var (store, now) = (((LocalCloud)game.Host.Services.Get<ICloud>()).World, game.Kingdom.Get<ITimeProvider>().Now.toTimestamp());
        Say(1, new() { ["text"] = "Two tries! Faith heroes first, he is a Force beast.", ["type"] = 0, ["userId"] = "somebody" });
        // The guild's name holds an unclosed tag, so the picture shows how markup in a name is
        // drawn.
        Say(2, new() { ["type"] = 2, ["userId"] = "somebody", ["guildId"] = "x", ["guildName"] = "The <b>Emberguard", ["joinType"] = 0 });
        // Carries the player's own id, so the sample shows an own message beside those of others.
        Say(3, new() { ["text"] = "Seraphine is ready!", ["type"] = 0, ["userId"] = game.Kingdom.Get<IFirebaseManager>().UserId });

        void Say(int index, JsonObject message)
        {
            message["time"] = now + index;
            store.Transact(() => store.Store.Write($"chats/global/main/{now + index}", message));
        }
    }

    static void Open(PlayedGame game, ChatTab tab) => game.Open(() => game.Kingdom.Get<IChatScreenUIController>().ShowChatScreen(tab));

    internal static void Join(PlayedGame game)
    {
        var (guilds, own) = (game.Kingdom.Get<IGuildBackendServices>(), game.Kingdom.Get<ILocalArenaPlayerProvider>());
        // A player who already has a guild keeps it, so Join can be called more than once.
        if (own.LocalArenaPlayer!.HasGuild) return;
        // Takes the first guild that is open to all; the local cloud must offer at least one.
        game.Open(async () => await guilds.JoinGuild((await guilds.GetGuildsForUser(GuildJoinType.Open)).Value[0].guildId!));
        // Callers read the guild's id right afterwards, so Join returns only when the player's own
        // record shows the guild.
        game.Until(() => own.LocalArenaPlayer.HasGuild, "be in a guild");
    }
}
