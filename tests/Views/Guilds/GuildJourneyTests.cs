using Backend;
using Backend.Local;
using Engine.Input;
using Game.Guilds;
using Game.Guilds.List;
using Game.Guilds.Members;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Guilds;

/// From the kingdom, by clicks.
public sealed class GuildJourneyTests
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));

    PlayedGame Game => started.Game;

    [Fact]
    public void A_player_looks_at_a_guild_joins_it_and_leaves_it_again()
    {
        Game.GoOnline();
        Game.Tap("LiveEvents.Guild.Tab.Guild").Await<GuildListItem>();
        var open = Game.Host.Scene.Root.GetAll<GuildListItem>(includeInactive: false).First(row => row.typeText.Text == "Open");
        Game.Tap(open.nameText.Text).Await<GuildMemberListItem>();
        Game.Tap("Join").See("To the guild").Settled().Tap("To the guild").Until(() => Game.Lord.HasGuild, "be a member");
        Game.Tap("InfoTab").See("Leave");

        Game.Tap("Leave").See("Stay").Settled().Tap("Leave").Until(() => !Game.Lord.HasGuild, "be free again");
        Game.Await<GuildListItem>();
    }

    [Fact]
    public void A_founder_pays_once_and_lets_others_in()
    {
        Game.GoOnline();
        var diamonds = Game.Player.diamonds;
        Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("Found a guild").Settled();
        Game.Tap("Name").Type("Larks of Dawn").Press(Key.Enter).Tap("What is your guild like?").Type("We sing").Press(Key.Enter).Type("at sunrise!").Press(Key.Escape);
        Game.Tap("Next").See("On request").Tap("Found a guild*").See("To the guild").Settled().Tap("To the guild").Tap("InfoTab").See("Requests");
        var guild = Game.Lord.guildItemData!;
        Assert.Equal(("Larks of Dawn", "LAR", "We sing\nat sunrise!", GuildJoinType.InviteOnly),
            (guild.displayName, guild.tag, guild.description, guild.joinType));
        Assert.Equal(diamonds - GuildDeeds.FoundingPrice, Game.Player.diamonds);

        var wren = new Session(((LocalCloud)started.Get<ICloud>()).World);
        wren.SignInAnonymously();
        wren.Call("main-users-login", """{ "name": "Wren", "power": 9000, "playerLevel": 20 }""");
        wren.Call("main-guilds-addJoinRequest", $$"""{ "guildId": "{{Game.Lord.GuildId}}" }""");
        Game.Tap("Requests").Tap("Wren*").Tap("Accept").Settled().Tap("OK").See("Nobody at the door.");
        Game.Press(Key.Escape).Until(() => Game.Host.Scene.Root.GetAll<GuildMemberListItem>(includeInactive: false).Any(row => row.nameText.Text == "Wren"), "see the new member");
    }
}
