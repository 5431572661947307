/*
 * Plays the founding, changing, viewing and leaving of guilds on simulated devices that share one
 * Sky and its clock. Requests go through PlayerGuildService inside a device's Run, and their
 * effects are then read from the player, the arena player and the interval checker. Pass lets a
 * device go on before later effects are checked, and setting the clock moves time for waits and
 * renewed looks. Form supplies a valid guild whose values some assertions rely on.
 */
using Game.Guilds;
using Game.Guilds.Joining;
using Game.Identity;
using Game.Players;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

public sealed class PlayerGuildServiceTests
{
    [Fact]
    public void Only_a_guild_that_stands_is_paid_for()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var (player, deeds, guilds) = (device.Get<ILocalPlayerProvider>().LocalPlayer!, device.Get<PlayerGuildService>(), device.Get<IGuildBackendServices>());
        player.AddDiamonds(250);
        // The name comes from a guild that is already listed, so that founding another one under
        // it must fail. That failure may cost neither diamonds nor waiting time.
        var (before, taken) = (player.diamonds, device.Run(() => guilds.GetGuildsForUser()).Value[0].displayName);

        Assert.Equal(GuildRequestErrorCodes.NameAlreadyExist, device.Run(() => deeds.Create(Form(taken!))).Error.code);
        Assert.Equal((before, 0), (player.diamonds, device.Get<IGuildChangeIntervalChecker>().SecondsUntilGuildJoinAllowed()));

        Assert.True(device.Run(() => deeds.Create(Form("Larks of Dawn"))).IsOk);
        device.Pass(1);
        Assert.Equal(before - PlayerGuildService.FoundingPrice, player.diamonds);
        Assert.InRange(device.Get<IGuildChangeIntervalChecker>().SecondsUntilGuildJoinAllowed(), 3500, 3600);
        sky.Clock.Now = sky.Clock.Now.AddHours(-5);
        // With the clock five hours back, plain subtraction would give a wait of about six hours,
        // some 21,600 seconds. Exactly 3600 shows that the wait is capped at one hour.
        Assert.Equal(3600, device.Get<IGuildChangeIntervalChecker>().SecondsUntilGuildJoinAllowed());

        var own = device.Get<ArenaManager>().LocalArenaPlayer!;
        var draft = own.guildItemData!.GetDraft();
        (draft.description, draft.banner!.symbol) = ("We sing.", 7);
        // The draft's banner already has symbol 7 here, while the guild's own still has the 1 from
        // Form. A draft must therefore not share its banner with the guild, and changes count only
        // after Update.
        Assert.Equal(1, own.guildItemData.banner!.symbol);
        Assert.True(device.Run(() => deeds.Update(draft)).IsOk);
        Assert.Equal(("We sing.", 7), (own.guildItemData.description, own.guildItemData.banner.symbol));

        Assert.True(device.Run(() => deeds.Leave()));
        Assert.False(own.HasGuild);
        Assert.True(device.Get<IGuildInteractionManager>().AllowGuildInteractions);
    }

    [Fact]
    public void Who_looks_at_somebody_again_sees_the_new_name_of_their_guild()
    {
        using var sky = new Sky();
        var (leader, unknownHero) = (sky.Playing(isWhole: true), sky.Playing(isWhole: true));
        leader.Get<ILocalPlayerProvider>().LocalPlayer!.AddDiamonds(PlayerGuildService.FoundingPrice);
        Assert.True(leader.Run(() => leader.Get<PlayerGuildService>().Create(Form("Larks of Dawn"))).IsOk);
        leader.Pass();
        // Fetched once and read after both looks, so a refresh has to reach the object that the
        // viewer already holds.
        var seen = unknownHero.Get<ArenaManager>().GetPlayer(leader.UserId);
        Look();
        Assert.Equal("Larks of Dawn", seen.guildItemData!.displayName);

        var draft = leader.Get<ArenaManager>().LocalArenaPlayer!.guildItemData!.GetDraft();
        draft.displayName = "Owls of Dusk";
        Assert.True(leader.Run(() => leader.Get<PlayerGuildService>().Update(draft)).IsOk);
        // The second look comes only after the clock and the viewer's device have moved on; the
        // test says nothing of a look straight after the renaming.
        sky.Clock.Now = sky.Clock.Now.AddMinutes(2);
        unknownHero.Pass(70);
        Look();
        Assert.Equal("Owls of Dusk", seen.guildItemData!.displayName);

        void Look() => unknownHero.Do(() => unknownHero.Get<ArenaManager>().RefreshPlayerFullDetails(leader.UserId)).Pass();
    }

    static GuildItemData Form(string name) =>
        new() { displayName = name, tag = "LARK", description = "", banner = new() { color = "B3392FFF", symbol = 1 }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks };
}
