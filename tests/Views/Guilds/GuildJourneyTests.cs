/*
 * Plays whole guild stories through taps and typed text, and checks both the screens and the data
 * behind them. Other lords are sessions from NewLord, which call the same in-memory world
 * directly, so they can change a guild while the player has it open. Many tests depend on that
 * order: the page is opened first, then another lord acts, and then the page must follow or the
 * player's next tap must fail with a message. Larks gives the body for the guilds that these lords
 * found or change.
 */
using System.Text.Json.Nodes;
using Backend;
using Backend.Local;
using Engine.Input;
using Game.Guilds;
using Game.Guilds.Hall;
using Game.Guilds.Joining;
using Game.Guilds.List;
using Game.Guilds.Members;
using Game.Screens;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;
using static Game.Widgets.Badges.PanelNotificationController;

namespace Tests.Guilds;

/// Tests from the kingdom, by clicks.
public sealed class GuildJourneyTests
{
    /// <summary>
    /// xUnit creates this class anew for each test, so every test starts its own game.
    /// </summary>
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));

    PlayedGame Game => started.Game;

    [Fact]
    public void A_player_looks_at_a_guild_joins_it_and_leaves_it_again()
    {
        Game.GoOnline();
        Game.Tap("LiveEvents.Guild.Tab.Guild").Await<GuildListItem>();
        // Only an open guild offers "Join"; one on request would show "Ask to join" instead.
        var open = Game.Host.Scene.Root.GetAll<GuildListItem>(includeInactive: false).First(row => row.typeText.Text == "Open");
        Game.Tap(open.nameText.Text).Await<GuildMemberListItem>();
        Game.Tap("Join").See("To the guild").Settled().Tap("To the guild").Until(() => Game.Lord.HasGuild, "be a member");
        Game.Tap("InfoTab").See("Leave");

        // The first tap only brings up the question, which "Stay" proves to be there; the second
        // tap confirms it.
        Game.Tap("Leave").See("Stay").Settled().Tap("Leave").Until(() => !Game.Lord.HasGuild, "be free again");
        Game.Await<GuildListItem>();
    }

    [Fact]
    public void Who_has_knocked_at_a_guild_reads_it_there()
    {
        Game.GoOnline();
        Game.Tap("LiveEvents.Guild.Tab.Guild").Await<GuildListItem>();
        // The hidden power container picks a guild that shows no demand for power, so nothing but
        // the request stands between the player and the guild.
        var shut = Game.Host.Scene.Root.GetAll<GuildListItem>(includeInactive: false).First(row => row.typeText.Text == "On request" && !row.powerContainer.ActiveSelf);
        // The same row object is read before and after, so the list must update it in place rather
        // than on the next visit.
        Game.Tap(shut.nameText.Text).Tap("Ask to join").See("You knocked*").Settled().Tap("OK").Until(() => shut.typeText.Text == "Applied", "read it in the list");
        Game.Settled().Tap(shut.nameText.Text).See("Applied").Settled().SavePicture("Guild-Applied");
        // A newly created store has to read what was saved, where the one in use could answer from
        // memory.
        Assert.True(Game.Host.Services.Create<GuildJoinRequestStore>().Contains(shut.displayedGuild!.guildId), "The next run would not know it.");
    }

    [Fact]
    public void A_founder_pays_once_and_lets_others_in()
    {
        Game.GoOnline();
        var diamonds = Game.Player.diamonds;
        // Escape must close only the list of types and leave the page usable, or "Create a guild"
        // would not be found.
        Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("TYPE").See("ALL GUILDS").Press(Key.Escape).Miss("ALL GUILDS").Tap("Create a guild").Settled();
        Game.Tap("Name").Type("Larks of Dawn").Press(Key.Enter).Tap("What is your guild like?").Type("We sing\nat sunrise!");
        Game.Tap("Next").See("On request").Tap("Create a guild*").See("To the guild").Settled().Tap("To the guild").Tap("InfoTab").See("Requests");
        var guild = Game.Lord.guildItemData!;
        // The tag was never typed: the form derives LAR from the name. The line break in the
        // description must survive the way to the server.
        Assert.Equal(("Larks of Dawn", "LAR", "We sing\nat sunrise!", GuildJoinType.InviteOnly),
            (guild.displayName, guild.tag, guild.description, guild.joinType));
        Assert.Equal(diamonds - PlayerGuildService.FoundingPrice, Game.Player.diamonds);

        var finch = NewLord("Finch");
        // Finch is kept in a variable because he knocks a second time after his refusal.
        foreach (var lord in (Session[])[NewLord("Wren"), finch]) Knock(lord);
        Game.Tap("Requests").Tap("Finch*").Tap("Decline").Settled().Press(Key.Escape).Settled();
        Game.Tap("Wren*").Tap("Accept").Settled();
        // A refusal doesn't bar anyone from asking again, so Finch must reappear in the list.
        // Declining him once more leaves it empty, since Wren has already been accepted.
        Knock(finch);
        Game.Tap("OK").Tap("Finch*").Tap("Decline").Settled().Tap("OK").See("Nobody at the door.");
        // Wren must appear among the members when the requests close, without the page being
        // opened again.
        Game.Press(Key.Escape).Until(() => Game.Host.Scene.Root.GetAll<GuildMemberListItem>(includeInactive: false).Any(row => row.nameText.Text == "Wren"), "see the new member");

        // Reads the guild's id at the time of the call, so it can be used only once the player has
        // founded the guild.
        void Knock(Session lord) => lord.Call("main-guilds-addJoinRequest", $$"""{ "guildId": "{{Game.Lord.GuildId}}" }""");
    }

    [Fact]
    public void The_open_page_follows_who_comes_and_goes()
    {
        const string LastOne = "Leave your guild?  You are the last member.*";
        Game.GoOnline();
        Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("Create a guild").Settled().Tap("Name").Type("Larks of Dawn").Press(Key.Enter).Tap("Create a guild*");
        // The question stays open here, so that the next lord's arrival makes its words untrue.
        Game.See("To the guild").Settled().Tap("To the guild").Tap("InfoTab").Tap("Leave").See(LastOne).Settled();

        var wren = NewLord("Wren");
        wren.Call("main-guilds-join", $$"""{ "guildId": "{{Game.Lord.GuildId}}" }""");
        // The outdated question must go away by itself. The new one is checked twice, because
        // "Leave your guild?*" would also match the text for the last member.
        Game.Miss(LastOne).See("2/20").Tap("Leave").See("Leave your guild?*").Miss(LastOne).Press(Key.Escape);
        // The count must fall from 2 to 1 with no tap from the player.
        wren.Call("main-guilds-leave", "{}");
        Game.See("1/20");
    }

    [Fact]
    public void Who_was_refused_can_ask_again()
    {
        Game.GoOnline();
        var wren = NewLord("Wren");
        wren.Call("main-guilds-create", Larks(GuildJoinType.InviteOnly));
        Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("Guild name").Type("Larks").Press(Key.Enter).Tap("[LARK]*");
        Game.Tap("Ask to join").See("You knocked*").Settled().Tap("OK").See("Applied");
        // The player's taps don't reveal the guild's id, so Wren looks it up by name; the search
        // finds her guild as the first item.
        var guild = (string)JsonNode.Parse(wren.Call("main-guilds-searchByName", """{ "name": "Larks" }"""))!["items"]![0]!["guildId"]!;
        // The refusal arrives while the guild's page still says "Applied", and that word has to
        // vanish before the guild is opened again.
        wren.Call("main-guilds-declineJoinRequest", $$"""{ "guildId": "{{guild}}", "targetUserId": "{{Game.Lord.userId}}" }""");
        Game.Miss("Applied").Tap("[LARK]*").See("Ask to join");
    }

    [Fact]
    public void Whom_a_changed_door_turns_away_sees_how_it_stands_now()
    {
        Game.GoOnline();
        var wren = NewLord("Wren");
        wren.Call("main-guilds-create", Larks(GuildJoinType.Open));
        Game.Tap("LiveEvents.Guild.Tab.Guild").Tap("Guild name").Type("Larks").Press(Key.Enter).Tap("[LARK]*").See("Join");
        // The search leaves exactly one row, and it is kept to see later whether it changes in
        // place.
        var row = Game.Host.Scene.Root.GetAll<GuildListItem>(includeInactive: false).Single();
        // The player's page still offers "Join" after this change, so the tap asks for something
        // that the server now refuses. The failure must refresh both the page and the row.
        wren.Call("main-guilds-update", Larks(GuildJoinType.InviteOnly, row.displayedGuild!.guildId));
        Game.Tap("Join").See("My lord, something went wrong*").Settled().Tap("OK").See("Ask to join");
        Assert.Equal("On request", row.typeText.Text);

        // Wren is the only member, so the guild is gone once she leaves. The next request fails,
        // and both the offer and the row must disappear.
        wren.Call("main-guilds-leave", "{}");
        Game.Settled().Tap("Ask to join").See("My lord, something went wrong*").Settled().Tap("OK").Miss("Ask to join").Miss("[LARK]*");
    }

    [Fact]
    public void Who_answers_after_another_officer_finds_nobody_at_the_door()
    {
        Game.GoOnline();
        var (finch, wren) = (NewLord("Finch"), NewLord("Wren"));
        finch.Call("main-guilds-create", Larks(GuildJoinType.InviteOnly));
        // The guild admits nobody freely, so the player comes in by an invitation, accepted
        // through the service because the clicks for it are not what is tested here.
        finch.Call("main-guilds-sendInvite", $$"""{ "targetUserId": "{{Game.Lord.userId}}" }""");
        var guild = (string)JsonNode.Parse(finch.Call("main-guilds-searchByName", """{ "name": "Larks" }"""))!["items"]![0]!["guildId"]!;
        Game.Open(() => started.Get<IGuildBackendServices>().JoinViaInvite(guild));
        // The rank sent is the one that the member holds now, not the one to come: sending Member
        // makes the player an officer.
        finch.Call("main-guilds-promoteMember", $$"""{ "guildId": "{{guild}}", "userId": "{{Game.Lord.userId}}", "rank": {{(int)GuildRank.Member}} }""");
        wren.Call("main-guilds-addJoinRequest", $$"""{ "guildId": "{{guild}}" }""");
        Game.Until(() => Game.Lord.IsGuildLeaderOrOfficer, "be an officer").Tap("LiveEvents.Guild.Tab.Guild").Tap("InfoTab").Tap("Requests").Tap("Wren*").See("Accept");

        // Finch answers while the player already looks at Wren's request, so the following
        // "Accept" comes too late.
        finch.Call("main-guilds-declineJoinRequest", $$"""{ "guildId": "{{guild}}", "targetUserId": "{{wren.UserId}}" }""");
        Game.Tap("Accept").See("My lord, something went wrong*").Settled().Tap("OK").Miss("Accept").See("Nobody at the door.");
    }

    [Fact]
    public void Its_tower_calls_the_lonely_once_a_run_and_counts_what_a_member_has_not_read()
    {
        Game.GoOnline();
        (Game.Player.data.didVisitGuildTab, Game.Player.DidVisitGuildTabThisSession) = (true, false);
        // Without a guild, and with no visit in this run, the badge shows with -1 in place of a
        // count.
        Assert.Equal((true, -1, NotificationType.Exclamation), Sign());
        Game.Player.DidVisitGuildTabThisSession = true;
        Assert.False(Sign().isActive);

        Game.JoinAny();
        // The messages are written straight into the world's store, as if another member had sent
        // them.
        var (world, now) = (((LocalCloud)started.Get<ICloud>()).World, started.Get<ITimeProvider>().Now.toTimestamp());
        for (var index = 1; index <= 2; index++)
        {
            // The times are 1 and 2 seconds after now and also serve as keys, so the messages stay
            // apart and the badge must count 2.
            var message = new JsonObject { ["text"] = "Who helps?", ["type"] = 0, ["userId"] = "somebody", ["time"] = now + index };
            world.Transact(() => world.Store.Write($"chats/guilds/{Game.Lord.GuildId}/{now + index}", message));
        }
        // The count arrives some time after the writing, so the badge is asked again until it
        // fits.
        Game.Until(() => Sign() == (true, 2, NotificationType.Exclamation), "see how much was said");

        (bool isActive, int, NotificationType) Sign() =>
            Game.Kingdom.Get<IReadOnlyList<IMainTabBadge>>().First(badge => badge.Tab == MainTabBarButtonType.Guild).ShouldShowNotification();
    }

    [Fact]
    public void Who_has_no_hall_yet_reads_how_to_get_one()
    {
        // A game without the grown player's disk, whose castle is still too low for guilds.
        var beginner = new PlayedGame();
        _ = beginner.Kingdom;
        beginner.Tap("LiveEvents.Guild.Tab.Guild").Until(() => beginner.Shown<GuildLockedScreenView>()?.lockedText.Text.Contains('5') == true, "read what the castle needs");
        Assert.False(beginner.Shown<GuildLockedScreenView>()!.goButton.Object.ActiveSelf);
        // Seeing the locked page must not count as a visit to the guild.
        Assert.False(beginner.Player.data.didVisitGuildTab);
    }

    /// The guild is closed for others, and requires more power than the player has.
    [Fact]
    public void Who_is_invited_comes_in_by_the_letter()
    {
        Game.GoOnline();
        var wren = NewLord("Wren");
        wren.Call("main-guilds-create", """
            { "name": "Larks of Dawn", "tag": "LARK", "description": "", "requiredPower": 900000, "joinType": 1, "daysToAutoKick": 14,
              "bannerSymbol": 1, "bannerColor": "B3392FFF", "bannerShape": 1, "regionId": "UN" }
            """);
        wren.Call("main-guilds-sendInvite", $$"""{ "targetUserId": "{{Game.Lord.userId}}" }""");
        Game.Tap("Inbox").Tap("Invitation from Larks of Dawn*").Settled().Tap("Join").See("To the guild").Settled().Tap("To the guild");
        Game.Until(() => Game.Lord.guildItemData?.displayName == "Larks of Dawn", "be a member").Tap("InfoTab").See("Leave");

        // Each call names the rank held before it: the first turns a member into an officer, the
        // second an officer into the leader. As a guild has one leader, Wren steps down, and the
        // list must read Leader, Officer.
        foreach (var rank in (GuildRank[])[GuildRank.Member, GuildRank.Officer])
            wren.Call("main-guilds-promoteMember", $$"""{ "guildId": "{{Game.Lord.GuildId}}", "userId": "{{Game.Lord.userId}}", "rank": {{(int)rank}} }""");
        Game.Until(() => Game.Host.Scene.Root.GetAll<GuildMemberListItem>(includeInactive: false).Select(row => row.roleText.Text).SequenceEqual(["Leader", "Officer"]), "lead the guild");
    }

    /// <summary>
    /// Serves for founding and for updating; only an update passes the guild's id. The required
    /// power is 0, so the door alone decides who gets in.
    /// </summary>
    static string Larks(GuildJoinType door, string? guildId = null) => $$"""
        { "guildId": "{{guildId}}", "name": "Larks of Dawn", "tag": "LARK", "description": "", "requiredPower": 0, "joinType": {{(int)door}}, "daysToAutoKick": 14,
          "bannerSymbol": 1, "bannerColor": "B3392FFF", "bannerShape": 1, "regionId": "UN" }
        """;

    /// <summary>
    /// Opens a second session in the world that the player's game uses, so each sees what the other
    /// does. The sign-in has to come before the login call, which gives the lord a name and power.
    /// </summary>
    Session NewLord(string name)
    {
        var lord = new Session(((LocalCloud)started.Get<ICloud>()).World);
        lord.SignInAnonymously();
        lord.Call("main-users-login", $$"""{ "name": "{{name}}", "power": 9000, "playerLevel": 20 }""");
        return lord;
    }
}
