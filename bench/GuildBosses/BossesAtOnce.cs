/*
 * Simulates single battles against the Great Spider on each difficulty and counts how many reach
 * the damage required for the last chest. Print pairs every difficulty with every day, runs Fight
 * for the pairs through SideBySide, and looks the results up again by pair. It needs at least one
 * party, since the longest battle of an empty list can't be found.
 */
using Game.GuildBosses;
using Game.StaticData;
using Infrastructure.Cloud;
using Tests;
using Tests.Players;

/// Checks which players win the Great Spider's best chest in one battle. This unlocks quick battles for them.
static class BossesAtOnce
{
    static readonly int[] days = [30, 180, 365, 1500, 4000];

    [Benchmark("bosses at once", "counts how many parties of different days win the Great Spider's best chest in one battle")]
    public static void Print(int parties = 12)
    {
        // Must come first, because BossTrial.All reads the tables loaded here.
        DataLoader.Open(GameContentLoader.Load());
        var trials = BossTrial.All().Where(trial => trial.Type == GuildBossType.Spider).ToArray();
        var fought = (from trial in trials from day in days select (trial, day)).SideBySide(fight => Fight(fight.trial, fight.day, parties));
        foreach (var trial in trials)
            Console.WriteLine($"{trial.Name,-22} {trial.Data.rewards[^1].requiredDamage,9:N0}: {string.Join("   ", days.Select(day => $"day {day}: {fought[(trial, day)].Count(battle => battle.Damage >= trial.Data.rewards[^1].requiredDamage),2}"))}"
                + $"   longest {days.Max(day => fought[(trial, day)].Max(battle => battle.Turns))} turns");
        // One sufficient battle on any day is enough for a difficulty to count. With 12 parties
        // and five days, that is one out of 60.
        Console.WriteLine($"difficulties whose best chest can be won at once: {trials.Count(trial => days.Any(day => fought[(trial, day)].Any(battle => battle.Damage >= trial.Data.rewards[^1].requiredDamage)))} of {trials.Length}");
    }

    /// Simulates battles with the best parties of simulated players, including their artifacts.
    static List<(int Damage, int Turns)> Fight(BossTrial trial, int day, int parties)
    {
        using var home = new Household(new(), content: RealContent.Tables);
        // The spread runs all battles before home is disposed; a lazy query would run them
        // afterwards. The seed selects the party and is also passed to its battle.
        return [.. Enumerable.Range(0, parties).Select(seed =>
        {
            var battle = WorldTime.Fight(home, home.Get<ISimulatedPlayersContent>().PartyOf(seed, day, new()), trial.GuildStage, seed);
            return (battle.BattleState.TotalBossDamageInflicted, battle.BattleState.TurnsTaken);
        })];
    }
}
