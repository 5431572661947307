/*
 * Checks guild bosses in two ways. Print fights each boss with a party of the intended strength
 * and a weaker one, and compares the median turns and damage with the limits and the damage table.
 * PrintGuilds puts one strong user into each of ten guilds of a simulated crowd, lets days pass
 * for 30 cycles of both categories, and counts how often the guilds defeat a difficulty that they
 * had already beaten. Both load the game's data first and end with a count of what is in balance.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Game.Characters;
using Game.GuildBosses;
using Game.StaticData;
using Tests.Society;

/// Measures how many turns parties of the intended strength survive against guild bosses, and how often guilds defeat them.
static class BossBalance
{
    const int FewestTurns = 8, MostTurns = 25, LastTurn = 30, Guilds = 10, Cycles = 30, FewestSlain = 40, MostSlain = 85;
    const double MostOff = .2;

    [Benchmark("bosses", "measures how many turns a party of the intended strength survives against each guild boss, and its damage")]
    public static void Print(int battles = 50)
    {
        DataLoader.Open(GameContentLoader.Load());
        var (watch, trials, inBalance) = (Stopwatch.StartNew(), BossTrial.All(), 0);
        var fought = trials.SideBySide(trial => (Own: Fight(trial, trial.Party()), Weaker: Fight(trial, trial.Weaker())));
        foreach (var trial in trials)
        {
            var (own, weaker) = fought[trial];
            var turns = own.Select(battle => battle.Turns).Order().ToList();
            var (damage, power, told) = (Damage(own), own[0].Power, trial.Data.partyDamage.GetDamage(own[0].Power));
            // The exponent with which damage grows with power: if twice the power does four times
            // the damage, it is 2. The two parties must differ in power, or the divisor is 0.
            var steepness = Math.Log((double)damage / Damage(weaker)) / Math.Log((double)power / weaker[0].Power);
            // The median and the longest battle have separate limits, and the table may be off by
            // a fifth of the median damage. For 100,000 damage, a table value of 115,000 passes
            // and 125,000 doesn't.
            var isFine = turns[battles / 2] is >= FewestTurns and <= MostTurns && turns[^1] <= LastTurn && Math.Abs(told / (double)damage - 1) <= MostOff;
            if (isFine) inBalance++;
            Console.WriteLine($"{trial.Name,-32} {turns[battles / 2],3} turns ({turns[0]} to {turns[^1]})   {damage,9:N0} damage (table {told:N0})   power {power,7:N0}   "
                + $"steepness {steepness:0.0}   health of {trial.Boss.MaxHealth / (double)damage:0} battles{(isFine ? "" : "   !")}");
        }
        // Twice, since both parties fight each boss.
        Console.WriteLine($"{2 * trials.Length * battles} battles in {watch.Elapsed.TotalSeconds:0} s");
        Console.WriteLine($"bosses in balance: {inBalance} of {trials.Length}");

        // Both parties get the same seeds and enemies, so they differ only in strength.
        Tests.Campaign.AutoBattles.Outcome[] Fight(BossTrial trial, CharacterData[] party) =>
            [.. Enumerable.Range(0, battles).Select(seed => trial.Fight(party, trial.GuildStage.EnemyDefinitions, seed))];
        // The median; of 50 battles, the 26th in ascending order.
        int Damage(Tests.Campaign.AutoBattles.Outcome[] own) => own.Select(battle => battle.BossDamage).Order().ElementAt(battles / 2);
    }

    /// Simulates guilds without real players, against the highest difficulty that they have defeated before. Guilds that haven't defeated any aren't counted.
    [Benchmark("bosses guilds", "measures how often simulated guilds defeat the bosses")]
    public static void PrintGuilds()
    {
        DataLoader.Open(GameContentLoader.Load());
        using var crowd = new Crowd(Guilds, seed: 1);
        var found = Enumerable.Range(0, 5).SelectMany(page => crowd.Ask(0, "guilds-getGuildsForUser", ("joinType", 0), ("offset", 20 * page))["items"]!.AsArray())
            .Select(guild => (string)guild!["guildId"]!).ToList();
        for (var user = 0; user < Guilds; user++) Visit(user);
        // A guild leaves the queue once it is tried or skipped, so a refused user goes on to later
        // ones.
        var free = new Queue<string>(found);
        for (var user = 0; user < Guilds; user++)
            while (crowd.Home(user) == null)
            {
                // Spreads the users over the list. With 100 guilds found, five are skipped before
                // each attempt, and the sixth is tried.
                for (var skipped = 0; skipped < found.Count / Guilds / 2; skipped++) free.Dequeue();
                crowd.Call(user, "guilds-join", ("guildId", free.Dequeue()));
            }
        var (guilds, inBalance) = (0, 0);
        foreach (var (category, length) in new[] { ("DailyGuildBoss", 1), ("WeeklyGuildBoss", 7) })
        {
            var told = Enumerable.Range(0, Guilds).Select(_ => new List<string>()).ToArray();
            var (slain, tried) = (new int[Guilds], new int[Guilds]);
            for (var cycle = 0; cycle < Cycles; cycle++)
            {
                // The list must be filled here, before time passes. A lazy query would run only
                // after the cycle and return the state of a later one.
                var before = Enumerable.Range(0, Guilds).Select(user => crowd.Ask(user, "guilds-boss-getCurrentCycleData", ("category", category))).ToList();
                for (var day = 0; day < length; day++)
                {
                    crowd.Pass(TimeSpan.FromDays(1));
                    for (var user = 0; user < Guilds; user++) Visit(user);
                }
                foreach (var (user, state) in before.Index())
                {
                    var type = ((JsonObject)state["bossDataPerType"]!).First().Key;
                    var open = state["lifetimeData"]!["bossDataPerType"]![type]!;
                    var highest = GuildBossDifficultyExtensionMethods.ORDERED.Last(bossDifficulty => (bool)open[$"{bossDifficulty}"]!["isUnlocked"]!);
                    // Asks for the cycle by the id noted before the days passed, since the current
                    // one may have changed.
                    var over = crowd.Ask(user, "guilds-boss-getCycleData", ("category", category), ("cycleId", (string)state["cycleData"]!["id"]!))["bossDataPerType"]![type]!;
                    if (highest > 0) tried[user]++;
                    // The highest unlocked difficulty is the one still to be beaten, so the one
                    // below it is judged. Guilds with only the lowest unlocked are left out of
                    // both counts.
                    if (highest > 0 && (bool)over[$"{highest - 1}"]!["didKill"]!) slain[user]++;
                    // Notes every tenth cycle, so three of 30: a plus for each defeated
                    // difficulty, otherwise the damage in whole thousands.
                    if (cycle % 10 == 9) told[user].Add($"{highest}: {string.Join('/', GuildBossDifficultyExtensionMethods.ORDERED.Select(bossDifficulty => (bool)over[$"{bossDifficulty}"]!["didKill"]! ? "+" : $"{(int)over[$"{bossDifficulty}"]!["totalDamage"]! / 1000}k"))}");
                }
            }
            for (var user = 0; user < Guilds; user++) Console.WriteLine($"{category}, guild {user}: slain in {slain[user]} of {tried[user]} cycles   {string.Join("   ", told[user])}");
            guilds += tried.Count(count => count > 0);
            // The percentage is rounded down, so 12 of 14 cycles count as 85 and still pass.
            // Guilds without counted cycles are excluded first, which also prevents a division by
            // zero.
            inBalance += slain.Zip(tried).Count(guild => guild.Second > 0 && 100 * guild.First / guild.Second is >= FewestSlain and <= MostSlain);
        }
        Console.WriteLine($"guilds in balance: {inBalance} of {guilds}");

        // The user is so strong that every guild accepts him.
        void Visit(int user) => crowd.Call(user, "users-login", ("name", $"User {user}"), ("power", 1_000_000), ("playerLevel", 90));
    }
}
