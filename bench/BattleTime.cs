/*
 * Runs automated battles to measure speed, to count which rules are used, and to find battles that
 * don't replay alike. Measure fights a fixed series three times over: unmeasured as a rehearsal,
 * alone with a hash and timed decisions, then on all cores for the speed-up. These passes share
 * Fight, which drives one battle to its end. PrintKinds and PrintAgain leave Measure aside and
 * return the number of their findings, so 0 means that nothing was found.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Game.Battles;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.StaticData;
using Tests.Battles;

/// Measures how many battles a core can simulate per second, and prints a hash of the results, which changes with the rules.
static class BattleTime
{
    /// The runtime keeps optimising frequently used code, so the first thousands of battles aren't measured.
    const int Battles = ContentBattles.Count, Rehearsals = 2, RoundsTogether = 4;

    [Benchmark("battles", "measures battles per second and core, and prints a hash of their results")]
    public static void Print()
    {
        Measure("five against five, three times", TrialBattle.Create);
        using var stages = OpenStages();
        Measure("ten parties on ten stages, with dragons, auras, artifacts and bonuses", stages.Create);
    }

    [Benchmark("battles kinds", "prints which actions, triggers and so on were used, and which modifiers changed nothing")]
    public static int PrintKinds()
    {
        using var stages = OpenStages();
        var coverage = new KindCoverage();
        for (var i = 0; i < Battles; i++) coverage.Examine(() => stages.Create(i));
        // The rarest kinds come first, so gaps in the coverage are at the top.
        foreach (var (name, times) in coverage.Counts.OrderBy(count => count.Times)) Console.WriteLine($"{times,9} {name}");
        Console.WriteLine($"{KindCoverage.Kinds.Length} kinds and {KindCoverage.Modifiers.Length} modifiers, without effect: {string.Join(", ", coverage.Idle.DefaultIfEmpty("none"))}");
        return coverage.Idle.Count();
    }

    /// The heroes have random abilities. This finds rules that depend on anything outside of the battle.
    [Benchmark("battles again", "checks whether 10,000 battles with random abilities have the same result when they are replayed")]
    public static int PrintAgain(int count = 10_000)
    {
        // The loop's bodies run on several threads, so the findings need a collection that takes
        // concurrent additions.
        var different = new ConcurrentBag<(int Seed, string Why)>();
        Parallel.For(0, count, seed =>
        {
            try
            {
                var (story, again) = RandomBattle.TellTwice(seed);
                if (story == again) return;
                // Only the first pair of unequal lines is reported. Zip ends with the shorter
                // story, so if one merely continues the other, the pair is empty, but the seed is
                // still counted.
                var parting = story.Split('\n').Zip(again.Split('\n')).FirstOrDefault(lines => lines.First != lines.Second);
                different.Add((seed, $"{parting}"));
            }
            catch (Exception e)
            {
                different.Add((seed, e.ToString()));
            }
        });
        // Threads finish in any order. Sorting the tuples compares the seed first, which keeps the
        // output stable.
        foreach (var (seed, reason) in different.Order()) Console.WriteLine($"seed {seed}: {reason}");
        Console.WriteLine($"battles that replay alike: {count - different.Count}");
        return different.Count;
    }

    static ContentBattles OpenStages()
    {
        var content = GameContentLoader.Load();
        DataLoader.Open(content);
        return new(content);
    }

    static void Measure(string what, Func<int, BattleEngineUtils> create)
    {
        for (var i = 0; i < Rehearsals * Battles; i++) Fight(create(i % Battles));

        var decisions = new List<long>();
        var (hash, victories, turns) = (0ul, 0, 0);
        // This counter covers just the calling thread, so it has to be read around the loop that
        // fights one battle after another, not around the parallel one.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        // Only processor time counts, since other programs may use the same cores.
        var (before, clock) = (Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        for (var i = 0; i < Battles; i++)
        {
            var battle = create(i);
            Fight(battle, decisions);
            // Multiplying before adding makes the order of the battles matter, so the same results
            // in another order give another hash.
            hash = hash * 31 + TrialBattle.Fingerprint(battle);
            turns += battle.BattleState.TurnsTaken;
            if (battle.BattleInfo.result == BattleInfoResult.Victory) victories++;
        }
        // Both are read before the parallel rounds, whose processor time would otherwise be
        // counted too.
        var (time, alone) = (Environment.CpuUsage.TotalTime - before, clock.Elapsed);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        // Several rounds are measured together, since at the end of a run some cores are idle.
        clock.Restart();
        Parallel.For(0, RoundsTogether * Battles, i => Fight(create(i % Battles)));

        // The percentile below is read by position, so the list must be in order: of 1000
        // decisions, it is the one at index 990.
        decisions.Sort();
        // The speed-up compares equal work: if one round takes 1 s alone and the four rounds
        // together 0.5 s, it is 4 * 1 / 0.5 = 8 times.
        Console.WriteLine($"""
            {what}
              {victories} victories, {(float)turns / Battles:0} turns and {decisions.Count / Battles} decisions a battle
              99 of 100 decisions take less than {Stopwatch.GetElapsedTime(0, decisions[decisions.Count * 99 / 100]).TotalMilliseconds:0.000} ms
              kB allocated a battle: {allocated / 1024 / Battles}
              faster on {Environment.ProcessorCount} cores: {RoundsTogether * alone / clock.Elapsed:0.0} times
              hash: {hash:x}
            battles per second and core: {Battles / time.TotalSeconds:0}
            """);
    }

    internal static void Fight(BattleEngineUtils battle, List<long>? decisions = null)
    {
        var player = BattleControllers.BothAutomated(battle).Automated;
        // Without a list, nothing is timed. The parallel rounds depend on this, since a List must
        // not be filled by several threads.
        using var engine = new BattleEngine(battle, new() { Automated = decisions == null ? player : new Watched(player, decisions) });
        engine.Run().GetAwaiter().GetResult();
    }

    sealed class Watched(IBattlePlayerActionManager player, List<long> decisions) : IBattlePlayerActionManager
    {
        public bool IsAutomated => true;
        public bool HasForcedCharacterTurn => player.HasForcedCharacterTurn;
        public void OnTurnStarted() => player.OnTurnStarted();
        public void OnTurnEnded() => player.OnTurnEnded();

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            var start = Stopwatch.GetTimestamp();
            var action = player.GetPlayerAction(cancellationToken);
            // The time ends when the call returns, not when its task completes, so only work done
            // before the return is counted.
            decisions.Add(Stopwatch.GetTimestamp() - start);
            return action;
        }
    }
}
