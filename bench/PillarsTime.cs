using System.Diagnostics;
using Game.Characters;
using Game.Pillars;
using Game.Rewards.Items;
using Tests;
using Tests.Players;

/// What the pillars of power cost the player's time, and what they bring his heroes.
static class PillarsTime
{
    const int Heroes = 300;

    [Benchmark("pillars", "an upgrade with 300 heroes, and a party's power without and with all pillars")]
    public static void Print()
    {
        using var home = GrownPlayer.AtHome(30);
        var (player, pillars, content) = (home.Player, home.Get<PillarsOfPowerManager>(), home.Get<PillarsOfPowerConfigObject>());
        player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(PillarsCurrencyType.Gold), 100_000);
        while (player.AllCharacters.Count < Heroes) home.Recruit(RealContent.IdOf("aldric"));
        var party = player.AllCharacters.Where(hero => !hero.IsDragon).OrderByDescending(hero => hero.Power).Take(5).ToList();

        var before = party.Sum(hero => hero.Power);
        List<double> times = [];
        foreach (var characterClass in Enum.GetValues<CharacterClasses>())
            for (var stone = 0; stone < content.GetStones(characterClass).Count; stone++)
                for (var level = 0; level < content.MaxLevel; level++)
                {
                    var gold = content.GetPriceInBronze(level) / content.Worth[PillarsCurrencyType.Gold];
                    var start = Stopwatch.GetTimestamp();
                    if (!pillars.TryUpgrade(characterClass, stone, new Dictionary<PillarsCurrencyType, int> { [PillarsCurrencyType.Gold] = gold })) throw new InvalidOperationException("It can't be raised.");
                    times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
        times.Sort();
        Console.WriteLine($"an upgrade with {player.AllCharacters.Count} heroes: {times[times.Count / 2]:0.0} ms, at worst {times[^1]:0.0} ms (goal 10)");
        Console.WriteLine($"the best five of day 30: power {before}, with all pillars {party.Sum(hero => hero.Power)}");
    }
}
