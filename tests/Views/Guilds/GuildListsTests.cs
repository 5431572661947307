/*
 * Checks two rules without starting a game: how a guild's name becomes its tag, and how its
 * members are ordered.
 */
using Game.Guilds;
using Game.Guilds.Editing;
using Game.Guilds.Members;
using Game.World;
using Xunit;
using static Game.Guilds.GuildRank;

namespace Tests.Guilds;

public sealed class GuildListsTests
{
    [Theory]
    [InlineData("a1 b", "A1B")]
    [InlineData("Larks of Dawn", "LAR")]
    [InlineData("- O'x", "OX")]
    [InlineData("", "")]
    [InlineData("Assassins", "ASSA")]
    [InlineData("Night Owls", "NIGH")]
    [InlineData("Tit", "TIT")]
    public void A_name_gives_the_tag_its_first_signs(string name, string tag)
    {
        var blocked = RealContent.Tables.Table<SimulatedPlayersConfig>().BlockedWords;
        // Spaces and signs are dropped, and three letters or digits are taken. A fourth is added
        // if the three form a blocked word, so "Night Owls" gives NIGH; "Tit" has no fourth to
        // add.
        Assert.Equal(tag, GuildInfoForm.GenerateTagFromDisplayName(name, word => blocked.Contains(word, StringComparer.OrdinalIgnoreCase)));
    }

    [Fact]
    public void The_leader_stands_first_then_the_busiest_of_each_rank()
    {
        GuildExtendedData.Member[] members = [Of("new", Member, 9), Of("old", Member, 2), Of("busy", Member, 9), Of("officer", Officer, 9), Of("leader", Leader, 9)];
        // Without points the earlier joiner leads within a rank: 2 before 9. The two who joined at
        // 9 keep their given order.
        Assert.Equal(["leader", "officer", "old", "new", "busy"], Names(points: null));
        // Points count before the join date but after the rank, so the officer with 1 still
        // precedes the member with 5.
        Assert.Equal(["leader", "officer", "busy", "old", "new"], Names(new() { ["busy"] = 5, ["officer"] = 1 }));

        IEnumerable<string?> Names(Dictionary<string, int>? points) => GuildMemberList.Sort(members, points).Select(member => member.userId);
        static GuildExtendedData.Member Of(string id, GuildRank rank, int joined) => new() { userId = id, rank = rank, joinDate = joined };
    }
}
