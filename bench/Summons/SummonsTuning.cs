using System.Globalization;
using System.Text.RegularExpressions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.StaticData;

/// Measures the value of heroes' abilities and writes it to their rows. A hero who wins too often gets a higher value, and therefore less health, attack and
/// defense. The heroes used to tune the campaign aren't changed unless they are named.
static partial class SummonsTuning
{
    const int Battles = 400, Tolerance = 3;

    /// Other battles than those of the benchmark that checks the balance.
    const int FirstBattle = 100_000;

    /// How strongly a hero's win rate depends on his stats. Higher than measured, since his opponents are changed at the same time.
    const float Steepness = 8;

    /// The lowest value that is written, since 0 stands for an ability that hasn't been measured yet.
    const float Least = .01f;

    const int LongestLine = 150;

    [Benchmark("summons tune", "adjusts the value of abilities until heroes are balanced; FOLDER is content, WHO are factions or heroes, separated by commas")]
    public static void Write(string folder, string who = "", int rounds = 3)
    {
        Correct(folder, who, Neutral);
        for (var round = 0; round < rounds && Correct(folder, who, heroes => Measured(heroes, FirstBattle + round * Battles)); round++) { }
    }

    /// Returns true if anything was changed.
    static bool Correct(string folder, string who, Func<CharacterBaseData[], IEnumerable<(CharacterAbilityBaseData Skill, float Worth)>> corrections)
    {
        DataLoader.Open(GameContentLoader.Read(folder, out _));
        var heroes = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(hero => hero.type == CharacterTypes.CharacterTypeHero && SummonsBalance.IsMeant(hero, who))
            .Where(hero => !Trial.Yardstick.Contains(hero.CharClass) || who.Split(',').Contains(hero.CharClass)).ToArray();
        var found = corrections(heroes).ToArray();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "characters", "heroes"), "*.json"))
        {
            var text = File.ReadAllText(file);
            var corrected = found.Aggregate(text, (all, correction) => Put(all, correction.Skill.Id, correction.Worth));
            if (corrected != text) File.WriteAllText(file, corrected);
        }
        return found.Length > 0;
    }

    /// The starting values for abilities that haven't been measured: active ones are worth as much as the basic attack, passive ones nothing.
    static IEnumerable<(CharacterAbilityBaseData, float)> Neutral(CharacterBaseData[] heroes) =>
        from hero in heroes
        let paper = new CharacterData(hero.id, 1, 1, 0)
        let usual = hero.characterAbilities!.Where(skill => skill.IsDefaultAbility).Max(skill => skill.GetAbilityPower(paper))
        from skill in OwnSkills(hero)
        where skill.additionalCalcPower == 0 && skill.Steps.Count > 0
        select (skill, (skill.IsPassiveAbility ? 0 : usual) - skill.GetAbilityPower(paper));

    static IEnumerable<(CharacterAbilityBaseData, float)> Measured(CharacterBaseData[] heroes, int first)
    {
        using var duels = new Duels((GameStaticDataContainer)DataLoader.gamesStaticData);
        var scores = HeroScore.Measure(duels, heroes, Battles, first);
        Console.WriteLine($"{scores.Values.Count(score => score.IsInBalance)} of {heroes.Length} in balance: {string.Join("  ", scores.Values)}");
        return heroes.Where(hero => Math.Abs(Lead(scores[hero])) > Tolerance).Select(hero => Correction(hero, scores[hero]));
    }

    /// The average of both results, so a hero who is better in the campaign than in duels ends above the median in one and below it in the other.
    static float Lead(HeroScore score) => (score.Duels.PercentWon - 50 + score.CampaignLead) / 2;

    /// Only the hero's first own ability is changed, for the result of all.
    static (CharacterAbilityBaseData, float) Correction(CharacterBaseData hero, HeroScore score)
    {
        var skill = OwnSkills(hero).OrderBy(skill => skill.IsPassiveAbility).First(skill => skill.Steps.Count > 0);
        var worth = AbilityPower.GetAbilitiesPower(hero.characterAbilities!, hero.characterTraits!, new(hero.id, 1, 1, 0));
        var odds = Odds(score.Duels.PercentWon) * Odds(score.CampaignWon) / Odds(score.CampaignWonByItsMiddle);
        return (skill, skill.additionalCalcPower + worth * (MathF.Pow(odds, 1 / Steepness) - 1) * Math.Max(1, skill.Cooldown));
    }

    static float Odds(float percent) => Math.Clamp(percent, 5, 95) / (100 - Math.Clamp(percent, 5, 95));

    static IEnumerable<CharacterAbilityBaseData> OwnSkills(CharacterBaseData hero) =>
        hero.characterAbilities!.Concat(hero.characterTraits!).Where(skill => skill.Id.StartsWith($"{hero.CharClass}-"));

    /// Writes the value after the ability's simple members, before its steps.
    static string Put(string text, string skill, float worth)
    {
        var start = text.IndexOf($"\"id\": \"{skill}\"", StringComparison.Ordinal);
        if (start < 0) return text;
        var end = start + BeginOfSteps().Match(text[start..]).Index;
        var before = text[..start] + WrittenWorth().Replace(text[start..end], "");
        var line = before[(before.LastIndexOf('\n') + 1)..];
        var written = $"\"additionalCalcPower\": {(Math.Abs(worth) < Least ? Least : worth).ToString("0.##", CultureInfo.InvariantCulture)},";
        var space = line.Length + written.Length < LongestLine ? " " : $"\n{new string(' ', line.Length - line.TrimStart().Length)}";
        return before + space + written + text[end..];
    }

    [GeneratedRegex(@"\n\s*""(newTrigger|allowDirectActivation|conditions|steps)""")]
    private static partial Regex BeginOfSteps();

    [GeneratedRegex(@"\s+""additionalCalcPower"": [-\d.]+,")]
    private static partial Regex WrittenWorth();
}
