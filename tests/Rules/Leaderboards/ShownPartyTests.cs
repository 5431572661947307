/*
 * Checks that an opponent's party sent by the server can be rebuilt for display. Show puts its
 * artifacts among the player's EnemyArtifacts, and Forget must take them out again.
 */
using Game.Arena;
using Game.Cloud;
using Game.Leaderboards;
using Game.Players;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Leaderboards;

public sealed class ShownPartyTests
{
    [Fact]
    public void A_party_is_as_strong_as_it_was_and_wears_what_it_wore_until_it_is_forgotten()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var before = home.Player.data.EnemyArtifacts.Count;
        var sent = BackendJsonSerializer.Read<TowersArenaCharacterPartyDto>(home.Get<ISimulatedPlayersContent>().PartyOf(5, 300, new()), isAdvanced: true)!;

        var parties = home.Get<OpponentPartyFactory>();
        var team = parties.Show(sent)!;
        Assert.All(team.party, hero => Assert.NotEmpty(hero.Data.equippedArtifacts!));
        // The strength is calculated anew from the rebuilt heroes and dragon, so a lost artifact
        // or stat would show as a difference from the sent power.
        Assert.Equal(sent.power, PowerCalculationHelper.CalcPartyStrength(team.party, team.dragon));

        parties.Forget();
        // Compared with the count before Show, since leftovers would pile up in the player's data
        // with each party viewed.
        Assert.Equal(before, home.Player.data.EnemyArtifacts.Count);
    }
}
