/*
 * Checks that GuildNews tells of a mate's joining only when the device is online again, by letting
 * a second device join while the first is offline.
 */
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Infrastructure.Cloud;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

public sealed class GuildNewsTests
{
    /// An open page asks the server as soon as it hears them.
    [Fact]
    public void What_mates_did_while_the_line_was_broken_is_told_when_the_server_can_be_asked()
    {
        using var sky = new Sky();
        var (device, mate) = (sky.Playing(isWhole: true).Pass(1), sky.Playing(isWhole: true).Pass(1));
        var guild = new GuildItemData { displayName = "Larks", tag = "LARK", banner = new() { color = "FF0000FF" }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks };
        Assert.True(device.Run(() => device.Get<IGuildBackendServices>().CreateGuild(guild)).IsOk);
        device.Pass(1);
        var (connection, told) = (device.Get<IInternetConnectionManager>(), new List<(GuildMatter, bool)>());
        // The connection state is stored at the moment of the event, since a look at the end of
        // the test would only show the device online.
        device.Get<GuildNews>().Told += matter => told.Add((matter, connection.IsConnectedToInternet));

        device.GoOnline(false).Pass(1);
        Assert.True(mate.Run(() => mate.Get<IGuildBackendServices>().JoinGuild(device.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!.GuildId!)).IsOk);
        // Time passes once before the line returns, so that news told too early would be recorded
        // with false.
        device.Pass(1).GoOnline(true).Pass(1);
        Assert.Contains((GuildMatter.Members, true), told);
        Assert.DoesNotContain((GuildMatter.Members, false), told);
    }
}
