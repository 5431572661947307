/*
 * Takes a player through the weeks of each arena and counts a week as fair when his share of wins
 * lies between 45 and 85 percent. Play goes through seven evenings a week: first the attacks, then
 * the defences from the log, then the step to the next day with a new party. ArenaPlayer holds the
 * clock, the backend and the parties, while the code here chooses the opponents and adds up the
 * results.
 */
using Game.Arena;
using Game.Rewards;
using Game.StaticData.Economy;

/// Simulates half a year in both arenas, with the real rules and backend: ten attacks a day, always against the weakest opponent.
static class ArenaBalance
{
    const int Weeks = 26, AttacksADay = 10, FirstDay = 3, FirstRaidDay = 22;

    [Benchmark("arena", "simulates a regular player in both arenas, and prints tier, wins, turns of a battle, won defences and income of each week")]
    public static void Print(int weeks = Weeks)
    {
        var fair = Play(isRaids: false, FirstDay, weeks) + Play(isRaids: true, FirstRaidDay, weeks);
        Console.WriteLine($"fair weeks: {fair} of {2 * weeks}");
    }

    static int Play(bool isRaids, int firstDay, int weeks)
    {
        using var player = new ArenaPlayer(isRaids, firstDay);
        var (arena, diamondsConverter, fair) = (player.Mode, player.Home.Get<IRewardTypeToDiamondsConverter>(), 0);
        player.Come(0);
        for (var week = 0; week < weeks; week++)
        {
            var (won, turns, income) = (0, new List<int>(), 0f);
            // The log may show a defence on several evenings, so the ids are kept in sets and each
            // counts once.
            HashSet<long> defenses = [], held = [];
            for (var day = 0; day < 7; day++)
            {
                using var _ = player.Home.Saves.BeginTransaction();       // saves once per day
                for (var attack = 0; attack < AttacksADay; attack++)
                {
                    var outcome = player.Attack(player.Rivals().Where(card => card.battleResult == BattleResult.None).MinBy(card => card.power)!);
                    if (outcome.Result == BattleResult.Win) won++;
                    turns.Add(player.TurnsTaken);
                    income += Worth(outcome.Payment?.MedalReward) + (outcome.Payment?.Barrel?.Rewards ?? []).Sum(Worth);
                }
                foreach (var defense in ArenaPlayer.Wait(arena.Manager.GetBattleLogs(default)).Value.Logs.Where(log => !log.originBattle.isAttack))
                {
                    defenses.Add(defense.id);
                    if (defense.originBattle.battleResult == BattleResult.Win) held.Add(defense.id);
                }
                // The seventh step comes only after the week's line is printed, which reads tier
                // and score before the next week begins.
                if (day < 6) player.Come();
            }
            // Rounded down: of 70 attacks, 32 to 60 wins are fair, since 60 give 85 and 61 give
            // 87.
            var share = won * 100 / (7 * AttacksADay);
            if (share is >= 45 and <= 85) fair++;
            Console.WriteLine($"{arena.AnalyticsName} week {week + 1,2}: {arena.Stats.CurrentTier!.Type,-8} score {arena.Stats.Score,4}, "
                + $"won {share} % in {turns.Average():0} turns, {turns.Max()} at most, held {held.Count} of {defenses.Count}, income {income:0} diamonds' worth");
            player.Come();
        }
        return fair;

        // No reward, or one without a price, is worth 0.
        float Worth(PlayerReward? reward) => reward == null ? 0 : diamondsConverter.GetDiamondConversionPriceForReward(reward, ifNotFound: 0, considerAmount: true);
    }
}
