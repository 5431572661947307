using System.Text.Json.Nodes;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Society;

public sealed class PartyTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    public void Dispose() => home.Dispose();

    [Theory, InlineData(1), InlineData(60), InlineData(700)]
    public void A_party_is_the_same_each_time_and_leaves_nothing_in_the_save(int days)
    {
        var world = home.Get<IWorldContent>();
        var before = home.Player.data.EnemyArtifacts.Count;
        var party = JsonNode.Parse(world.PartyOf(5, days, new()))!;
        Assert.Equal(5, party["characters"]!.AsArray().Count);
        Assert.True((int)party["power"]! > 0);
        Assert.Equal((int)party["power"]!, (int)JsonNode.Parse(world.PartyOf(5, days, new()))!["power"]!);
        Assert.Equal(before, home.Player.data.EnemyArtifacts.Count);
        Assert.All(JsonNode.Parse(world.PartyOf(5, days, new(ClassId: 2)))!["characters"]!.AsArray(), hero => Assert.NotNull(hero!["extendedCharacter"]));
    }
}
