/*
 * Checks what the profile of another player shows and which deeds it offers, by rank, guild and
 * the mode it was opened in. Simple cases write guilds straight into the records of ArenaManager
 * and ask the view model, which reads the same record, so later changes still count. The cases
 * about promotion go through ShowMate, which signs in, founds a guild and lets a second session
 * join it. Strangers adds the shared steps to PlayedGame, for the scene samples too.
 */
using Backend;
using Backend.Local;
using Engine.Building;
using Engine.Drawing;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Game.Profiles;
using Game.Profiles.Others;
using Infrastructure.Cloud;
using Infrastructure.Waiting;
using Tests.Screens;
using Xunit;
using static Game.Guilds.GuildRank;
using Mode = Game.Profiles.Others.ProfileInteractionMode;

namespace Tests.Profiles;

public sealed class OtherProfileSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(ArenaPlayerProfileScene.Name) { Opening = game => game.ShowSomebody(Mode.None) },
        new(ArenaPlayerProfileScene.Name) { Name = "OtherProfile-Request", Opening = game => game.ShowSomebody(Mode.GuildJoinRequest, "Maximiliane_Wolkenst") },
    ];
}

public sealed class OtherProfileTests
{
    /// <summary>
    /// xUnit makes a new instance for each test and each row of a theory, so no guild, mute or rank
    /// carries over.
    /// </summary>
    readonly PlayedGame game = new();

    ArenaManager Online => game.Host.Services.Get<ArenaManager>();

    /// The actions available for a guild member, from the list of members.
    [Theory]
    [InlineData(Leader, Member, "promote remove")]
    [InlineData(Leader, Officer, "demote lead")]
    [InlineData(Officer, Member, "remove")]
    [InlineData(Officer, Officer, "")]
    [InlineData(Officer, Leader, "")]
    [InlineData(Member, Member, "")]
    public void Rank_decides_about_mates(GuildRank own, GuildRank shown, string deeds) => Assert.Equal(deeds, Deeds(Mode.GuildMemberHandling, ("home", own), ("home", shown)));

    /// <summary>
    /// The player is a leader if he has a guild, and the other a plain member. Muting is offered
    /// for strangers but not for mates, an invitation only if the other has no guild and the mode
    /// is None, and a join request offers none of these deeds.
    /// </summary>
    [Theory]
    [InlineData(Mode.None, "home", "home", "")]
    [InlineData(Mode.None, "home", "other", "mute")]
    [InlineData(Mode.None, "home", null, "invite mute")]
    [InlineData(Mode.None, null, null, "mute")]
    [InlineData(Mode.GuildMemberHandling, "home", null, "mute")]
    [InlineData(Mode.GuildJoinRequest, "home", null, "")]
    public void Where_it_is_opened_decides_about_the_others(Mode mode, string? own, string? shown, string deeds)
        => Assert.Equal(deeds, Deeds(mode, (own, Leader), (shown, Member)));

    [Fact]
    public void A_hero_of_a_newer_version_has_the_usual_portrait()
    {
        _ = game.Player;
        var heroes = RealContent.Tables.CharactersBaseData;
        StaticSprite?[] pictures = [.. new[] { 999_999, AvatarModel.DEFAULT_CHARACTER }.Select(id =>
        {
            var cell = game.Host.Scene.Root.Child("Row").PlayerAvatar(AvatarShapeKind.Disc, 80);
            cell.Init(heroes.GetCharacterBaseById(id));
            return cell.heroImage.Picture;
        })];
        Assert.Equal(pictures[1], pictures[0]);
    }

    [Fact]
    public void Nobody_reports_mutes_or_removes_themselves()
    {
        // Read for its side effect: without a save, the getter begins a new player, and the local
        // arena record is used right after without a null check.
        _ = game.Player;
        Online.localArenaPlayer!.guild = new() { guildId = "home", rank = Leader };
        using var me = game.Profile(Online.localArenaPlayer.userId!);
        me.ProfileInteractionMode = Mode.GuildMemberHandling;
        Assert.Equal("", DeedsOf(me));
        Assert.False(me.CanReport);
    }

    [Fact]
    public void Who_was_muted_before_becoming_a_mate_can_be_heard_again()
    {
        // CanMute is false for an ordinary mate. It has to stay true while the earlier mute lasts,
        // and becomes false once ToggleMute has lifted it, so that a mate can't be muted again.
        game.Player.MuteOnlinePlayer("somebody", toMute: true);
        Online.localArenaPlayer!.guild = new() { guildId = "home" };
        using var member = game.Profile("somebody");
        Online.GetPlayer("somebody").guild = new() { guildId = "home" };
        Assert.True(member.CanMute);
        member.ToggleMute();
        Assert.Equal((false, false), (member.IsPlayerMuted, member.CanMute));
    }

    [Fact]
    public void A_mate_is_promoted_once_however_often_the_button_is_pressed()
    {
        using var wren = ShowMate(out var member);
        game.Tap("Promote");
        // A second request while the question of the first is still open. It isn't awaited, and
        // must neither ask again nor raise the rank twice: one answer leaves Wren an officer, the
        // player leader, and no screen behind.
        _ = wren.PromotePlayer(default);
        game.See("Make Wren an officer?").Settled().Tap("Promote").See("Wren is an officer now!").Settled().Tap("OK").Miss("Wren");

        Assert.Equal((Officer, Leader), (Online.GetPlayer(member.UserId).GuildRank, Online.localArenaPlayer!.GuildRank));
        Assert.Equal(0, game.Stack.ScreenCount);
    }

    [Fact]
    public void Who_has_left_meanwhile_is_offered_no_rank_a_second_time()
    {
        using var wren = ShowMate(out var member);
        game.Tap("Promote").See("Make Wren an officer?").Settled();
        // Wren leaves on the server while the question is open. The failed promotion has to
        // correct the profile, which afterwards shows neither Promote nor the guild.
        member.Call("main-guilds-leave", "{}");
        game.Tap("Promote").See("That didn’t work*").Settled().Tap("OK").See("Wren").Miss("Promote").Miss("*Larks");
    }

    [Fact]
    public void Who_is_known_by_name_and_level_alone_was_not_last_seen_ages_ago()
    {
        _ = game.Player;
        Online.GetPlayer("somebody").UpdateFromPublicProfile(new() { name = "Wren", playerLevel = 20 });
        using var wren = game.Profile("somebody");
        Assert.Equal("20", wren.GetStatData(ArenaPlayerProfileViewModel.StatType.PlayerLevel, []).value);
        // The record lacks a time of the last visit, so the value must count as loading instead of
        // being worked out from an unset time.
        Assert.True(wren.GetStatData(ArenaPlayerProfileViewModel.StatType.LastActive, []).isLoading);
    }

    [Fact]
    public void Who_is_opened_before_he_is_known_gets_name_and_face_with_his_record()
    {
        _ = game.Player;
        using var wren = game.Profile("somebody");
        // Hands the view model its own placeholders as if they were known; the record that arrives
        // next must still replace both.
        wren.SetupWithExistingData(wren.CharacterData.id, wren.PlayerName);
        Online.GetPlayer("somebody").UpdateFromPublicProfile(new() { name = "Wren", avatar = new() { id = 18 } });
        Assert.Equal(("Wren", 18), (wren.PlayerName, wren.CharacterData.id));
    }

    [Fact]
    public void A_profile_that_never_comes_is_closed_with_a_word()
    {
        _ = game.Kingdom;
        // GoOnline isn't called and no record arrives for this id, so the profile waits until it
        // gives up; See allows 60 seconds for that.
        using var nobody = game.Profile("somebody");
        game.Host.Services.Get<IArenaPlayerProfileUIController>().Show(nobody, "Test");
        game.See("Last seen").See("My lord, check your internet*", seconds: 60).Settled().Tap("OK").Miss("Last seen");
    }

    /// Opens the profile of another member of the player's guild.
    ArenaPlayerProfileViewModel ShowMate(out Session member)
    {
        game.GoOnline();
        var world = ((LocalCloud)game.Host.Services.Get<ICloud>()).World;
        var guilds = game.Host.Services.Get<IGuildBackendServices>();
        game.Open(() => guilds.CreateGuild(new() { displayName = "Larks", tag = "LARK", description = "Hello", banner = new() { color = "FF0000FF" }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks }));
        game.Until(() => Online.localArenaPlayer!.HasGuild, "have a guild");
        // A second user of the same cloud, whose calls bypass the game. The join has to come after
        // the wait above, because it needs the id of the new guild.
        member = new(world);
        member.SignInAnonymously();
        member.Call("main-users-login", """{ "name": "Wren", "power": 9000, "playerLevel": 20 }""");
        member.Call("main-guilds-join", $$"""{ "guildId": "{{Online.localArenaPlayer!.GuildId}}" }""");

        var wren = game.Profile(member.UserId!);
        wren.EnsureFullDetailsLoaded();
        // The rank buttons depend on the mate's guild, so the profile is shown only after it has
        // arrived.
        game.Until(() => wren.GuildName == "Larks", "know the mate's guild");
        wren.ProfileInteractionMode = Mode.GuildMemberHandling;
        game.Host.Services.Get<IArenaPlayerProfileUIController>().Show(wren, "Test");
        game.See("[LARK] Larks").Settled();
        return wren;
    }

    string Deeds(Mode mode, (string? Guild, GuildRank Rank) own, (string? Guild, GuildRank Rank) shown)
    {
        _ = game.Player;
        Online.localArenaPlayer!.guild = GuildOf(own);
        using var player = game.Profile("somebody");
        Online.GetPlayer("somebody").guild = GuildOf(shown);
        player.ProfileInteractionMode = mode;
        return DeedsOf(player);

        static ArenaPlayer.GuildInfo? GuildOf((string? Guild, GuildRank Rank) membership) => membership.Guild == null ? null : new() { guildId = membership.Guild, rank = membership.Rank };
    }

    /// <summary>
    /// The expected texts depend on the order of this table, as in "promote remove" or "demote
    /// lead". Reporting isn't part of it, and is checked separately through CanReport.
    /// </summary>
    static string DeedsOf(IArenaPlayerProfileViewModel player)
    {
        (bool Can, string Deed)[] deeds =
        [
            (player.CanPromotePlayer, "promote"), (player.CanRemovePlayer, "remove"), (player.CanDemotePlayer, "demote"), (player.CanMakeLeader, "lead"),
            (player.CanInviteToGuild, "invite"), (player.CanMute, "mute"),
        ];
        return string.Join(' ', deeds.Where(deed => deed.Can).Select(deed => deed.Deed));
    }
}

static class Strangers
{
    extension(PlayedGame game)
    {
        /// Signs in, as the game does at its start.
        public void GoOnline()
        {
            _ = game.Kingdom;
            var (backend, arenaManager) = (game.Host.Services.Get<IFirebaseManager>(), game.Host.Services.Get<ArenaManager>());
            // Sign-in is only started here, and the returned task is complete before it ends; the
            // wait below makes sure that Login finds an authenticated user.
            game.Open(() =>
            {
                backend.AuthenticateAnonymously();
                return Task.CompletedTask;
            });
            game.Until(() => backend.IsAuthenticated, "be known to the server").Open(() => backend.Login(game.Player));
            // Not awaited either: a ready local arena player is the sign that the game is online.
            arenaManager.Init().Forget();
            game.Until(() => arenaManager.localArenaPlayer is { IsReady: true }, "be online");
        }

        public ArenaPlayerProfileViewModel Profile(string userId) => game.Host.Services.Get<ArenaPlayerProfileViewModel.Factory>().Create(userId);

        // Fills the record of one made-up player and shows it. The last visit is a fixed moment,
        // three days before the clock of PlayedGame starts, so the picture doesn't change with the
        // real date.
        public void ShowSomebody(Mode mode, string name = "Wren")
        {
            game.Host.Services.Get<ArenaManager>().GetPlayer("somebody").UpdateFromArenaPlayer(new()
            {
                userId = "somebody",
                name = name,
                playerLevel = 100,
                prestigeLevel = 57,
                avatar = new() { id = 18, prestige = 2 },
                guildTag = "LARK",
                isSimulated = true,
                charactersAmount = 84,
                dragonsAmount = 4,
                totalArmyPower = 1_250_000,
                lastSeenTime = new DateTimeOffset(2026, 5, 1, 12, 0, 0, default).ToUnixTimeMilliseconds(),
            });
            var record = game.Host.Services.Get<ArenaManager>().GetPlayer("somebody");
            record.guildItemData = new() { displayName = "The Larks", tag = "LARK", banner = new() { color = "3070FFFF", shape = 1, symbol = 1 } };
            var player = game.Profile("somebody");
            player.ProfileInteractionMode = mode;
            game.Host.Services.Get<IArenaPlayerProfileUIController>().Show(player, "Test");
        }
    }
}
