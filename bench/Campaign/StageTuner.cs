using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;
using Tests.Campaign;

/// Finds out what one stage needs so that a party wins that share of its battles. It never uses the seeds by which the stage is judged afterwards.
sealed class StageTuner(Trial trial, IReadOnlyList<CharacterData>? newcomers, double goal, int battles)
{
    const int FirstSeed = 1000, Fewest = -5, Most = 10, BlitzBattles = 24, FewestFlawless = 6, LongestLesson = 11;
    const double FurthestFromGoal = .2, Beyond = 1.04, FurthestBeyond = 3, Unusual = .01, Another = .02;

    readonly StageEnemiesBuilder enemiesBuilder = new(trial.Episode, trial.Number, DataLoader.Rows<CharacterBaseData>(), DataLoader.gamesStaticData.BattleMaps);

    /// With so many more enemies.
    readonly SortedDictionary<int, WinCurve> curves = [];
    StageBalanceOffset? known;
    int seed = FirstSeed;

    /// More would crowd the boards and draw the battle out: they come only where levels can't do it.
    int Crowd => trial.IsOnTheNewcomersWay ? 10 : trial.Difficulty == SagaDifficulty.Normal ? 13 : 15;

    /// What still fits is kept. A stage that was never tuned gets as many enemies as it can bear; the level makes up for the rest.
    public void Begin(StageBalanceOffset? tuned)
    {
        known = trial.IsLesson ? Lesson() : tuned;
        if (!trial.IsLesson) Explore(known?.Enemies ?? EnemiesThatFit());
    }

    /// All that might do, and how far it is from the goal.
    public IEnumerable<LevelChoice> Choices()
    {
        if (trial.IsLesson) return [new(known!.Value, trial.Strength.Level + known.Value.Levels, 0)];
        return curves.SelectMany(one =>
        {
            var rates = one.Value.Rates().ToList();
            var (low, high, best) = (rates[0].Level, rates[^1].Level, rates.MinBy(rate => Math.Abs(rate.Rate - goal)).Level);
            return rates.Select(rate => Choice(one.Key, rate.Level, best, 1 - Chance(rate.Rate))).Concat(
                from step in Enumerable.Range(1, (int)(Math.Log(FurthestBeyond) / Math.Log(Beyond)))
                from level in new[] { (int)(low / Math.Pow(Beyond, step)), (int)Math.Ceiling(high * Math.Pow(Beyond, step)) }
                where level is >= 1 and <= CharacterGrowthTables.HIGHEST_ENEMY_LEVEL
                select Choice(one.Key, level, best, 1));
        });

        LevelChoice Choice(int enemies, int level, int best, double cost)
        {
            var correction = new StageBalanceOffset(enemies, level - trial.Strength.Level);
            var change = correction == known ? 0 : Another + Unusual * Math.Abs(enemies - (known?.Enemies ?? enemies));
            return new(correction, level, cost + Math.Abs(Math.Log(level / (double)best)) + change);
        }
    }

    /// Looks closer at what was chosen.
    public void Try(LevelChoice chosen)
    {
        if (!trial.IsLesson) curves[chosen.Correction.Enemies].Fight(chosen.Level, battles / 2);
    }

    /// More enemies may do it with a lower level, and fewer with a higher one.
    public void Widen()
    {
        if (trial.IsLesson) return;
        foreach (var (last, next) in new[] { (curves.Keys.First(), curves.Keys.First() - 1), (curves.Keys.Last(), curves.Keys.Last() + 1) })
            if (next >= Fewest && Count(next) != Count(last)) Explore(next);
    }

    void Explore(int enemies)
    {
        var (defaultValue, seldom, often) = (trial.Strength.Level, Math.Max(.02, goal - FurthestFromGoal), Math.Min(.98, goal + .15));
        curves[enemies] = new((level, dice) => Fight(new(enemies, level - defaultValue), dice).IsWon, defaultValue, battles / 3, seldom, often);
    }

    /// That the stage is in balance if a battle is won with this rate.
    double Chance(double rate) => newcomers is null ? DungeonBalance.Chance(rate) : Math.Clamp(2 * (1 - Math.Abs(rate - goal) / FurthestFromGoal), 0, 1);

    /// What veterans make in seven of eight flawless victories. Where somebody nearly always falls, they come back stronger.
    public int BlitzTurns(StageBalanceOffset correction)
    {
        for (var level = trial.VeteransLevel; ; level += 1 + level / 16)
        {
            int[] turns = [.. Enumerable.Range(0, BlitzBattles).Select(_ => Fight(correction, trial.Party(level, seed))).Where(battle => battle.IsFlawless).Select(battle => battle.Turns).Order()];
            var isStrongest = level > CharacterGrowthTables.HIGHEST_ENEMY_LEVEL;
            if (turns.Length >= (isStrongest ? 1 : FewestFlawless)) return turns[turns.Length * 7 / 8];
            if (isStrongest) throw new InvalidOperationException($"Nobody wins {trial.Stage.AnalyticsTitle} without a loss.");
        }
    }

    /// As it is written, unless it can be lost or takes long.
    StageBalanceOffset Lesson()
    {
        var correction = default(StageBalanceOffset);
        while (trial.Strength.Level + correction.Levels > 1 && !IsEasy(correction)) correction = new(0, correction.Levels - 1);
        return correction;
    }

    bool IsEasy(StageBalanceOffset correction)
    {
        var fought = Enumerable.Range(0, 2 * battles).Select(_ => Fight(correction)).ToArray();
        return fought.All(battle => battle.IsWon) && fought.Average(battle => battle.Turns) <= LongestLesson;
    }

    /// The most against whom the party still stands a fair chance, of those who have room.
    int EnemiesThatFit()
    {
        var (low, high) = (Fewest, Most);
        while (Count(low) == Count(low + 1) && low < 0) low++;
        while ((Count(high) > Crowd || Count(high) == Count(high - 1)) && high > low) high--;
        while (low < high)
        {
            var middle = (low + high + 1) >> 1;
            if (Enumerable.Range(0, battles / 4).Average(_ => Fight(new(middle, 0)).IsWon ? 1 : 0) >= goal - .15) low = middle;
            else high = middle - 1;
        }
        return low;
    }

    int Count(int more) => enemiesBuilder.Define(trial.Difficulty, new(more, 0)).Waves.Sum(wave => wave.EnemyIds.Count);

    AutoBattles.Outcome Fight(StageBalanceOffset correction, IReadOnlyList<CharacterData>? heroes = null) => Fight(correction, seed++, heroes);

    AutoBattles.Outcome Fight(StageBalanceOffset correction, int dice, IReadOnlyList<CharacterData>? heroes = null) =>
        AutoBattles.Fight(heroes ?? newcomers ?? trial.Party(turn: dice), trial.Stage, enemiesBuilder.Define(trial.Difficulty, correction), dice, trial.Outfit);
}
