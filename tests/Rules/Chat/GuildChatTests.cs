/*
 * Follows one player's guild chat through no guild, a first guild, a second one and none again.
 * The view model, the guild services and the ArenaManager come from the same device, so joining
 * through the services must reach the chat by itself. Pass gives such changes time to arrive.
 */
using Game.Chat;
using Game.Guilds;
using Game.Identity;
using Tests.Cloud;
using Xunit;

namespace Tests.Chat;

public sealed class GuildChatTests
{
    [Fact]
    public void The_chat_goes_with_the_player_from_guild_to_guild()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true).Pass(1);
        var (chat, guilds, own) = (device.Get<GuildChatViewModel>(), device.Get<IGuildBackendServices>(), device.Get<ArenaManager>());
        device.Run(() => chat.SendMessage("Anybody here?"));
        Assert.Equal(0, chat.ItemCount);                           // without a guild, there is no channel

        var list = device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value;
        Join(list[0]);
        // The operands run from left to right: the first call in a guild returns false, the second
        // true. Joining another guild starts this over.
        Assert.Equal((false, true), (chat.OnStartingToSendMessage(), chat.OnStartingToSendMessage()));
        device.Run(() => chat.SendMessage("Hello!"));
        device.Pass(1);
        Assert.Contains("Hello!", Said());
        Assert.Equal(0, chat.UnreadMessagesCount().count);

        // Joins without leaving the first guild; its messages must vanish.
        Join(list[1]);
        Assert.DoesNotContain("Hello!", Said());
        Assert.False(chat.OnStartingToSendMessage());

        device.Run(() => guilds.LeaveGuild(list[1].guildId!));
        device.Pass(1);
        Assert.Empty(Said());

        void Join(GuildItemData guild)
        {
            Assert.True(device.Run(() => guilds.JoinGuild(guild.guildId!)).IsOk);
            device.Pass(1);
            // Makes sure the local player knows the new guild before the chat is examined.
            Assert.Equal(guild.guildId, own.LocalArenaPlayer!.GuildId);
        }

        string?[] Said() => [.. Enumerable.Range(0, chat.ItemCount).Select(chat.GetMessage).Select(message => message.text)];
    }
}
