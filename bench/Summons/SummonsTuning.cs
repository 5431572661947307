using System.Globalization;
using System.Text.RegularExpressions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.StaticData;

/// Finds out what the skills of heroes are worth, and writes it into their rows: whoever wins too often knows more than it says on
/// paper, and gets less health, attack and defense. Those by whom the campaign is measured stay as they are unless they are named, and
/// hold all others in place.
static partial class SummonsTuning
{
    const int Battles = 400, Tolerance = 3;

    /// They are judged by other battles than those by which they are tuned.
    const int FirstBattle = 100_000;

    /// How much more often a hero wins who has a little more of everything, in duels and the campaign together. As his rivals change too,
    /// it is taken for more.
    const float Steepness = 8;

    /// Nothing at all would be taken for a skill that nobody has weighed yet.
    const float Least = .01f;

    const int LongestLine = 150;

    [Benchmark("summons tune", "corrects how much skills count, until heroes are in balance; FOLDER is content, WHO factions or heroes with commas between")]
    public static void Write(string folder, string who = "", int rounds = 3)
    {
        Correct(folder, who, Neutral);
        for (var round = 0; round < rounds && Correct(folder, who, heroes => Measured(heroes, FirstBattle + round * Battles)); round++) { }
    }

    /// Whether anybody needed it.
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

    /// A skill that nobody has weighed yet counts as much as the blow that it replaces, and as nothing if it acts by itself.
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

    /// Whoever is better in the campaign than in duels ends above the middle in the one, and as far below in the other.
    static float Lead(HeroScore score) => (score.Duels.PercentWon - 50 + score.CampaignLead) / 2;

    /// The first skill of their own makes up for all.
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

    /// Its place is the end of the lines that hold plain values.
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
