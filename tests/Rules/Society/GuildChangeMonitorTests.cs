/*
 * Checks that one device learns what another does in the same guild, through the GuildChanged
 * event and through the ArenaPlayer objects it already holds. The constructor puts two devices
 * into one Sky and lets the founder create a guild; each test then acts with one device and looks
 * at the other. Do requires the backend call to succeed and passes time on the acting device only,
 * so a test must also call Pass on the watching device before it looks.
 */
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Infrastructure.Cloud;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

public sealed class GuildChangeMonitorTests : IDisposable
{
    readonly Sky sky = new();
    readonly Device founder, member;

    public GuildChangeMonitorTests()
    {
        (founder, member) = (sky.Playing(isWhole: true).Pass(1), sky.Playing(isWhole: true).Pass(1));
        var guild = new GuildItemData { displayName = "Larks", tag = "LARK", banner = new() { color = "FF0000FF" }, totalDaysToAutoKick = AutoKickOutLimit.TwoWeeks };
        Do(founder, guilds => guilds.CreateGuild(guild));
    }

    string Home => founder.Get<ArenaManager>().LocalArenaPlayer!.GuildId!;

    public void Dispose() => sky.Dispose();

    /// Open pages request the changes as soon as these are reported.
    [Fact]
    public void What_mates_did_while_the_line_was_broken_is_told_when_the_server_can_be_asked()
    {
        var (connection, told) = (founder.Get<IInternetConnectionManager>(), new List<(GuildNewsTopic, bool)>());
        founder.Get<GuildChangeMonitor>().GuildChanged += topic => told.Add((topic, connection.IsConnectedToInternet));

        founder.GoOnline(false).Pass(1);
        Do(member, guilds => guilds.JoinGuild(Home));
        // The pass while still offline gives a premature report its chance to be recorded with
        // false, which the last assertion would catch.
        founder.Pass(1).GoOnline(true).Pass(1);
        Assert.Contains((GuildNewsTopic.Members, true), told);
        Assert.DoesNotContain((GuildNewsTopic.Members, false), told);
    }

    /// The chat shows them beside each name.
    [Fact]
    public void Rank_and_guild_of_others_follow_what_they_do()
    {
        Do(member, guilds => guilds.JoinGuild(Home));
        var unknownHero = sky.Playing(isWhole: true).Pass(1);
        var (forMate, forStranger) = (Meet(member), Meet(unknownHero));
        Assert.Equal((GuildRank.Leader, Home), (forMate.GuildRank, forStranger.GuildId));

        foreach (var rank in (GuildRank[])[GuildRank.Member, GuildRank.Officer]) Do(founder, guilds => guilds.PromoteMember(Home, member.UserId, rank));
        member.Pass(1);
        Assert.Equal(GuildRank.Officer, forMate.GuildRank);

        Do(founder, guilds => guilds.LeaveGuild(Home));
        member.Pass(1);
        unknownHero.Pass(1);
        Assert.Equal((false, false), (forMate.HasGuild, forStranger.HasGuild));

        ArenaPlayer Meet(Device who)
        {
            // The object is taken before the refresh and read again much later by the test, so
            // changes must reach this very instance and not a new one.
            var known = who.Get<ArenaManager>().GetPlayer(founder.UserId);
            who.Do(() => who.Get<ArenaManager>().RefreshPlayerFullDetails(founder.UserId)).Pass(1);
            return known;
        }
    }

    static void Do(Device who, Func<IGuildBackendServices, Task<Result<EmptyResult>>> deed)
    {
        Assert.True(who.Run(() => deed(who.Get<IGuildBackendServices>())).IsOk);
        who.Pass(1);
    }
}
