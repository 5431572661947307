using Game.Battles;
using Tests.Battles;

/// How many whole battles one core fights in a second, and a number that changes with the rules.
static class BattleTime
{
    const int Battles = 1000;

    public static void Print()
    {
        for (var seed = 0; seed < 300; seed++) TrialBattle.Fight(seed);

        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var (hash, victories) = (0ul, 0);
        // Other programs may keep the cores busy: only the time spent here counts.
        var before = Environment.CpuUsage.TotalTime;
        for (var seed = 0; seed < Battles; seed++)
        {
            var battle = TrialBattle.Fight(seed);
            hash = hash * 31 + TrialBattle.Fingerprint(battle);
            if (battle.BattleInfo.result == BattleInfoResult.Victory) victories++;
        }
        Console.WriteLine($"victories: {victories} of {Battles}");
        Console.WriteLine($"kB allocated per battle: {(GC.GetAllocatedBytesForCurrentThread() - allocated) / 1024 / Battles}");
        Console.WriteLine($"hash: {hash:x}");
        Console.WriteLine($"battles per second and core: {Battles / (Environment.CpuUsage.TotalTime - before).TotalSeconds:0}");
    }
}
