/*
 * Compares the win rates of stages with and without pillars of power, for each difficulty. GloryOf
 * turns a record of stones, all of one level, into a list of statuses, which is then given to the
 * party in every battle of the second series. Both series use the same seeds.
 */
using Game.Arena;
using Game.Characters;
using Game.Pillars;
using Tests;
using Tests.Players;

/// Measures the advantage of the pillars of power. The campaign is tuned for players without them.
static class PillarsLead
{
    const int Battles = 20;

    [Benchmark("campaign pillars", "measures how often the stages of each difficulty are won without pillars of power, and with all stones at a LEVEL")]
    public static void Print(int level = 10)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var glory = GloryOf(home, level);
        foreach (var stages in Trial.All().Where(trial => trial.Outfit != null).GroupBy(trial => trial.Difficulty))
        {
            var won = stages.SideBySide(trial => (Without: Wins(trial, null), With: Wins(trial, glory))).Values;
            Console.WriteLine($"{stages.Key,-14} won {Percent(one => one.Without)} % without pillars, {Percent(one => one.With)} % with stones of level {level}");

            // The divisor is all battles of this difficulty: 20 for each stage.
            int Percent(Func<(int Without, int With), int> wins) => 100 * won.Sum(wins) / (Battles * won.Count);
        }
    }

    static int Wins(Trial trial, IReadOnlyList<PotentialStatus>? glory) => Enumerable.Range(0, Battles).Count(seed => trial.Fight(seed, glory).IsWon);

    static List<PotentialStatus> GloryOf(Household home, int level)
    {
        var (plan, record) = (home.Get<PillarsOfPowerConfigObject>(), new PillarsPlayerData());
        // Stones are numbered from 0 within their class, so each class gets an entry for every
        // stone in its plan.
        foreach (var characterClass in Enum.GetValues<CharacterClasses>())
            for (var stone = 0; stone < plan.GetStones(characterClass).Count; stone++) record.GetClassData(characterClass).Add(new() { itemId = stone, level = level });
        var pillars = new StageBalancePillarsOfPowerManager();
        pillars.Init(record);

        var (provider, glory) = (home.Get<PillarsStatusesProvider>(), new List<PotentialStatus>());
        // The statuses must be calculated from the pillars before they can be collected into the
        // list.
        provider.CalculateStatuses(pillars.GetItemsForClass);
        provider.AddStatusesForSerialization(glory);
        return glory;
    }
}
