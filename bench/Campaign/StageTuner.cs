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

    /// No closer than so few battles can tell.
    readonly double tolerance = Math.Max(.05, 1.5 * Math.Sqrt(goal * (1 - goal) / (2 * battles)));

    /// Where no level fits, as at the end of a rank, it is tried with so many more enemies.
    static readonly int[] detours = [0, -1, 1, 3, -2, 2];

    readonly StageForces forces = new(trial.Episode, trial.Number, DataLoader.Rows<CharacterBaseData>(), DataLoader.gamesStaticData.BattleMaps);
    int seed = FirstSeed;

    /// More would crowd the boards and draw the battle out: they come only where levels can't do it.
    int Crowd => trial.IsOnTheNewcomersWay ? 10 : trial.Difficulty == SagaDifficulty.Normal ? 13 : 15;

    /// What still fits is kept, else what fits with another level. Else by waves first; the level makes up for the rest.
    public StageCorrection Balance(StageCorrection known)
    {
        if (trial.IsLesson) return Lesson();
        var best = (Correction: known, Miss: Miss(known));
        if (best.Miss <= tolerance) return known;

        if (Try(known.Enemies)) return best.Correction;
        var enemies = EnemiesThatFit();
        foreach (var detour in detours)
            if (Try(enemies + detour)) break;
        return best.Correction;

        bool Try(int more)
        {
            var correction = new StageCorrection(more, LevelsThatFit(more));
            var miss = Miss(correction);
            if (miss < best.Miss) best = (correction, miss);
            return miss <= tolerance;
        }
    }

    /// What veterans make in seven of eight flawless victories. Where somebody nearly always falls, they come back stronger.
    public int BlitzTurns(StageCorrection correction)
    {
        for (var level = trial.VeteransLevel; ; level += 1 + level / 16)
        {
            int[] turns = [.. Enumerable.Range(0, BlitzBattles).Select(_ => Fight(correction, trial.Party(level, seed))).Where(battle => battle.IsFlawless).Select(battle => battle.Turns).Order()];
            var isStrongest = level > GrowthLadders.HIGHEST_ENEMY_LEVEL;
            if (turns.Length >= (isStrongest ? 1 : FewestFlawless)) return turns[turns.Length * 7 / 8];
            if (isStrongest) throw new InvalidOperationException($"Nobody wins {trial.Stage.AnalyticsTitle} without a loss.");
        }
    }

    /// As it is written, unless it can be lost or takes long.
    StageCorrection Lesson()
    {
        var correction = default(StageCorrection);
        while (trial.Strength.Level + correction.Levels > 1 && !IsEasy(correction)) correction = new(0, correction.Levels - 1);
        return correction;
    }

    bool IsEasy(StageCorrection correction)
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
            if (WinRate(new(middle, 0), battles / 4) >= goal - .15) low = middle;
            else high = middle - 1;
        }
        return low;

        int Count(int more) => forces.Define(trial.Difficulty, new(more, 0)).Waves.Sum(wave => wave.EnemyIds.Count);
    }

    /// Up after a win and down after a defeat, in such steps that it comes to rest where the goal is met.
    int LevelsThatFit(int enemies)
    {
        var usual = trial.Strength.Level;
        var (level, rest) = ((double)usual, new List<double>());
        for (var i = 0; i < 2 * battles; i++)
        {
            var step = (level + 8) * Math.Max(.02, 1.0 / (4 + i / 2));
            var isWon = Fight(new(enemies, (int)Math.Round(level) - usual)).IsWon;
            level = Math.Clamp(level + step * (isWon ? 1 - goal : -goal), 1, GrowthLadders.HIGHEST_ENEMY_LEVEL);
            if (i >= battles * 2 / 3) rest.Add(level);
        }
        return (int)Math.Round(rest.Average()) - usual;
    }

    double Miss(StageCorrection correction) => Math.Abs(WinRate(correction, 2 * battles) - goal);
    double WinRate(StageCorrection correction, int count) => Enumerable.Range(0, count).Average(_ => Fight(correction).IsWon ? 1 : 0);

    AutoBattles.Outcome Fight(StageCorrection correction, IReadOnlyList<CharacterData>? heroes = null) =>
        AutoBattles.Fight(heroes ?? newcomers ?? trial.Party(turn: seed), trial.Stage, forces.Define(trial.Difficulty, correction), seed++, trial.Outfit);
}
