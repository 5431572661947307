using System.Globalization;
using System.Text.RegularExpressions;
using Game.Characters.Growth;
using Game.GuildBosses;
using Game.StaticData;
using Infrastructure.Content;

/// Writes the level of a guild boss, the expected damage and the thresholds of his chests. Must be run after changes to heroes, battle maps or the rules of
/// battles.
static partial class BossTuning
{
    /// Other random seeds than those of the benchmark that checks the balance.
    const int FirstSeed = 1000;

    /// The threshold of each chest, as a number of battles of a party of the intended strength. Players have four battles a day against the spider, and twelve
    /// a week against a rider.
    static readonly double[] daily = [.8, 1.8, 3, 4.5], weekly = [1.5, 4, 9, 15];

    [Benchmark("bosses tune", "finds the levels at which battles against a BOSS last this number of TURNS, and writes them with chests and damage; FILE is content/guild-bosses/guild-bosses.json")]
    public static void Write(string file, string boss = nameof(GuildBossType.Spider), int turns = 10, int battles = 40)
    {
        DataLoader.Open(GameContentLoader.Read(ContentFileReader.Root, out _));
        var trials = BossTrial.All().Where(trial => $"{trial.Type}" == boss).ToArray();
        var found = trials.SideBySide(trial => Tune(trial, turns, battles));
        var text = File.ReadAllText(file);
        var at = text.IndexOf($"\"{boss}\": {{", StringComparison.Ordinal);
        foreach (var trial in trials)
        {
            var (level, power, damage) = found[trial];
            at = text.IndexOf($"\"{trial.Hardness}\": {{", at, StringComparison.Ordinal);
            Put(Level(), level);
            Put(Power(), power);
            Put(Damage(), damage);
            foreach (var share in boss == nameof(GuildBossType.Spider) ? daily : weekly) Put(Threshold(), Round(share * damage));
        }
        File.WriteAllText(file, text);

        void Put(Regex place, int number)
        {
            var (old, written) = (place.Match(text, at), number.ToString(CultureInfo.InvariantCulture));
            text = string.Concat(text.AsSpan(0, old.Index), written, text.AsSpan(old.Index + old.Length));
            at = old.Index + written.Length;
        }
    }

    static (int Level, int Power, int Damage) Tune(BossTrial trial, int turns, int battles)
    {
        var (low, high) = (1, CharacterGrowthTables.HIGHEST_ENEMY_LEVEL);
        while (high - low > 1)
        {
            var level = (low + high) / 2;
            if (Median(level, battle => battle.Turns) >= turns) low = level;
            else high = level;
        }
        return (low, Fight(low, FirstSeed).Power, Median(low, battle => battle.BossDamage));

        int Median(int level, Func<Tests.Campaign.AutoBattles.Outcome, int> measure) => Enumerable.Range(FirstSeed, battles).Select(seed => measure(Fight(level, seed))).Order().ElementAt(battles / 2);
        Tests.Campaign.AutoBattles.Outcome Fight(int level, int seed) => trial.Fight(trial.Party(), trial.GuildStage.EnemyDefinitions with { Level = level }, seed);
    }

    /// Rounds to two significant digits.
    static int Round(double number)
    {
        var unit = Math.Pow(10, Math.Floor(Math.Log10(number)) - 1);
        return (int)(Math.Round(number / unit) * unit);
    }

    [GeneratedRegex(@"(?<=""level"": )\d+")]
    private static partial Regex Level();

    [GeneratedRegex(@"(?<=""power"": )\d+")]
    private static partial Regex Power();

    [GeneratedRegex(@"(?<=""damage"": )\d+")]
    private static partial Regex Damage();

    [GeneratedRegex(@"(?<=""requiredDamage"": )\d+")]
    private static partial Regex Threshold();
}
