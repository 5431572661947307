/*
 * Lets simulated parties attack a stored defence and counts how often it holds. The test compares
 * a strong and a weak defence, repeats a run to see that equal input gives an equal result, and
 * checks that neither the save nor the shared random numbers were touched.
 */
using Game.Rewards;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using MemoryPack;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

/// Simulated attacks on a defence that is stored on the server.
public sealed class BattleSimulationRequestTests
{
    const int Day = 60, Attacks = 8;

    [Theory, InlineData(null), InlineData(2)]
    public void A_better_defense_holds_and_nothing_of_the_player_takes_part(int? classId)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var (world, battles) = (home.Get<ISimulatedPlayersContent>(), home.Get<IDefenseBattleSimulator>());
        foreach (var goods in home.Player.data.shopItemInstanceDatas!)
            Assert.All(goods.Config.rewards!.Where(reward => reward.IsItem), reward => Assert.NotEqual(default, reward.itemType));      // the type is looked up on first use, which would change the save
        // The save as bytes, compared again at the end, so even a small change to the player
        // shows.
        var save = MemoryPackSerializer.Serialize(home.Player.savedData);
        using (GameRandom.ScopedOverride(seed: 1))
        {
            var (strong, weak) = (Party(days: 300), Party(days: 1));
            Assert.Equal((Attacks, 0), (Held(strong), Held(weak)));
            Assert.Equal(Held(Party(Day)), Held(Party(Day)));
            // The first number is still that of a fresh seed 1, so the parties and battles above
            // drew none from it.
            Assert.Equal(new DefaultGameRandom(1).NextDouble(), GameRandom.NextDouble());
        }
        Assert.Equal(save, MemoryPackSerializer.Serialize(home.Player.savedData));

        string Party(int days) => world.PartyOf(seed: 5, days, new(ClassId: classId));
        // Attackers with the seeds 10 to 17, each 60 days old, so only the defence differs between
        // calls.
        int Held(string defenders) => Enumerable.Range(10, Attacks).Count(seed => battles.IsWonByDefenders(
            new(world.PartyOf(seed, Day, new(ClassId: classId)), defenders, AttackerScore: 2000, DefenderScore: 2000, world.FavoritesOf(1), seed) { ClassId = classId, TowerLevel = classId == null ? 0 : 3 }));
    }
}
