using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;
using Tests.Campaign;

/// Finds the enemies of a stage for an intended win rate. Uses other random seeds than the benchmark that checks the balance.
sealed class StageTuner(Trial trial, IReadOnlyList<CharacterData>? newcomers, double goal, int battles)
{
    const int FirstSeed = 1000, Fewest = -5, Most = 10, BlitzBattles = 24, FewestFlawless = 6, LongestLesson = 11;
    const double FurthestFromGoal = .2, Beyond = 1.04, FurthestBeyond = 3, Unusual = .01, Another = .02;

    readonly StageEnemiesBuilder enemiesBuilder = new(trial.Episode, trial.Number, DataLoader.Rows<CharacterBaseData>(), DataLoader.gamesStaticData.BattleMaps);

    /// The win rates by level, for each number of additional enemies.
    readonly SortedDictionary<int, WinCurve> curves = [];
    StageBalanceOffset? known;
    int seed = FirstSeed;

    /// The highest usual number of enemies. More would crowd the map and prolong the battle, so they are used only if no level fits.
    int Crowd => trial.IsOnTheNewcomersWay ? 10 : trial.Difficulty == SagaDifficulty.Normal ? 13 : 15;

    /// Starts with the current tuning. A stage without one gets as many enemies as its party can beat.
    public void Begin(StageBalanceOffset? tuned)
    {
        known = trial.IsLesson ? Lesson() : tuned;
        if (!trial.IsLesson) Explore(known?.Enemies ?? EnemiesThatFit());
    }

    /// All combinations of level and number of enemies that could fit, with their distance from the goal.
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

    /// Simulates more battles for the selected combination.
    public void Try(LevelChoice chosen)
    {
        if (!trial.IsLesson) curves[chosen.Correction.Enemies].Fight(chosen.Level, battles / 2);
    }

    /// Tries one enemy less and one more than so far, since these may fit with another level.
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

    /// The probability that the stage counts as balanced if battles are won at this rate.
    double Chance(double rate) => newcomers is null ? DungeonBalance.Chance(rate) : Math.Clamp(2 * (1 - Math.Abs(rate - goal) / FurthestFromGoal), 0, 1);

    /// The turn limit that returning, stronger heroes reach in seven of eight victories without losses. If they rarely win without losses, their level is
    /// increased.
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

    /// The usual enemies of a tutorial stage, with a lower level if the battle can be lost or takes too long.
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

    /// The highest number of additional enemies that fits on the map and gives the party a fair chance.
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
