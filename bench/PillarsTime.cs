/*
 * Raises the stones of all classes level by level in a grown kingdom with many heroes, and times
 * the frame of each upgrade. The power of the same five heroes is summed before and after, which
 * shows what the pillars add. The upgrades are paid from gold handed out at the start.
 */
using Engine.Platform;
using Game.Characters;
using Game.Pillars;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Tests;

/// Measures the time for upgrading the pillars of power, and how much they increase a party's power.
static class PillarsTime
{
    const int Heroes = 300;

    [Benchmark("pillars", "measures an upgrade with 300 heroes, and the power of a party without and with all pillars")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var home = GrownKingdom.Open(game, day: 30);
        var (player, pillars, content) = (home.Get<ILocalPlayerProvider>().LocalPlayer!, home.Get<PillarsOfPowerManager>(), home.Get<PillarsOfPowerConfigObject>());
        // This gold has to last for the whole run, since a refused upgrade ends the benchmark with
        // an exception.
        player.AddItemToInventory(PurchaseableItemTypes.PillarsCurrency, ConsumableItemSystem.PillarsCurrencyTypeToItemId(PillarsCurrencyType.Gold), 100_000);
        while (player.AllCharacters.Count < Heroes) player.CollectReward(new(RewardType.hero, 1, RealContent.IdOf("aldric")), new("Bench"));
        // The five are chosen once, before the upgrades, so both sums of power concern the same
        // heroes. Dragons are left out.
        var party = player.AllCharacters.Where(hero => !hero.IsDragon).OrderByDescending(hero => hero.Power).Take(5).ToList();
        game.Run(seconds: 1);

        var before = party.Sum(hero => hero.Power);
        List<double> times = [];
        foreach (var characterClass in Enum.GetValues<CharacterClasses>())
            for (var stone = 0; stone < content.GetStones(characterClass).Count; stone++)
                for (var level = 0; level < content.MaxLevel; level++)
                {
                    // The price is in bronze and is divided by what one gold is worth: 12,000
                    // bronze at a worth of 100 would take 120 gold.
                    var gold = content.GetPriceInBronze(level) / content.Worth[PillarsCurrencyType.Gold];
                    times.Add(SceneTime.Work(() =>
                    {
                        if (!pillars.TryUpgrade(characterClass, stone, new Dictionary<PillarsCurrencyType, int> { [PillarsCurrencyType.Gold] = gold })) throw new InvalidOperationException("It can't be raised.");
                        game.Run(seconds: 1 / 60.0);              // saves at the end of the frame
                    }));
                    // Work that follows an upgrade gets time to finish here, outside the samples.
                    game.Run(seconds: .2);
                }
        Console.WriteLine($"a frame with an upgrade, {player.AllCharacters.Count} heroes: {SceneTime.Median(times):0.0} ms of the processor (goal 10), the first {times[0]:0.0}, at worst {times.Max():0.0} (goal 33)");
        Console.WriteLine($"the best five of day 30: power {before}, with all pillars {party.Sum(hero => hero.Power)}");
    }
}
