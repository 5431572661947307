/*
 * Checks joining, leaving and the order of the proposed guilds with one device in a Sky. Backend
 * calls go through device.Run, which hands back their result, and Pass follows a join or a leave
 * before the local player is examined.
 */
using Game.Guilds;
using Game.Identity;
using Game.Saves;
using Infrastructure.Clocks;
using Tests.Cloud;
using Xunit;

namespace Tests.Society;

public sealed class JoiningTests
{
    [Fact]
    public void A_player_finds_a_guild_joins_it_and_leaves_again()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        var list = device.Run(() => guilds.GetGuildsForUser(GuildJoinType.Open)).Value;
        Assert.Equal(20, list.Length);
        Assert.All(list[..5], guild => Assert.InRange(guild.memberCount, 16, 19));

        Assert.True(device.Run(() => guilds.JoinGuild(list[0].guildId!)).IsOk);
        device.Pass(1);
        // The same object is examined again after leaving, so the game must update it in place.
        var own = device.Get<ArenaManager>().LocalArenaPlayer!;
        Assert.Equal((list[0].guildId, list[0].tag, list[0].displayName), (own.GuildId, own.guildTag, own.guildItemData?.displayName));
        Assert.Contains(device.Run(() => guilds.GetGuildExtendedData(list[0].guildId!)).Value.members, member => member.userId == device.UserId);

        Assert.True(device.Run(() => guilds.LeaveGuild(list[0].guildId!)).IsOk);
        device.Pass(1);
        Assert.False(own.HasGuild);
    }

    [Fact]
    public void Guilds_whose_leader_is_long_away_are_proposed_last()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var guilds = device.Get<IGuildBackendServices>();
        var sleepy = 0;
        for (var week = 0; week < 6; week++)
        {
            sky.Clock.Now = sky.Clock.Now.AddDays(7);
            // Four pages of 20 guilds are read in the order of the server. Only guilds with 10 to
            // 19 members and no required power are compared with each other.
            bool[] naps =
            [
                .. Enumerable.Range(0, 4).SelectMany(page => device.Run(() => guilds.GetGuildsForUser(offset: page * 20)).Value)
                    .Where(guild => guild is { memberCount: >= 10 and < 20, requiredPower: 0 })
                    .Select(guild => sky.Clock.Now - guild.lastLeaderActivityTimestamp.localTimeFromTimestamp() >= TimeSpan.FromDays(7)),
            ];
            // False sorts before true, so false, false, true passes, while false, true, false
            // means that a guild with an absent leader came too early.
            Assert.Equal(naps.Order(), naps);
            sleepy += naps.Count(isAsleep => isAsleep);
        }
        // Without a single absent leader in six weeks, the check of the order would have proved
        // nothing.
        Assert.NotEqual(0, sleepy);
    }

    [Fact]
    public void Who_comes_back_finds_the_guild_as_it_is_now()
    {
        using var sky = new Sky();
        var device = sky.Playing(isWhole: true);
        var guild = device.Run(() => device.Get<IGuildBackendServices>().GetGuildsForUser(GuildJoinType.Open)).Value[0];
        Assert.True(device.Run(() => device.Get<IGuildBackendServices>().JoinGuild(guild.guildId!)).IsOk);
        device.Pass(1).Do(() =>
        {
            // An outdated name is put into the save, so that after the restart only an update from
            // the server can bring back the right one.
            device.Data.guildItemData!.displayName = "Larks of Last Week";
            device.Get<ISaveGameService>().Save();
        }).Pass(1).Start().Pass();
        Assert.Equal(guild.displayName, device.Data.guildItemData?.displayName);
    }
}
