using System.Globalization;
using System.Text.RegularExpressions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.StaticData;

/// Finds out what the skills of heroes are worth, and writes it into their rows: whoever wins too often knows more than it says on
/// paper, and gets less health, attack and defense. Those by whom the campaign is measured stay as they are, and hold all others in place.
static partial class SummonsTuning
{
    const int Battles = 400, Tolerance = 3;

    /// How much more often a hero wins who has a little more of everything. As his rivals change too, it is taken for more.
    const float Steepness = 4.5f;

    const int LongestLine = 150;

    [Benchmark("summons tune", "corrects how much skills count, until heroes are in balance; FOLDER is content, WHO a faction or a hero")]
    public static void Write(string folder, string who = "", int rounds = 3)
    {
        Correct(folder, who, Neutral);
        while (rounds-- > 0 && Correct(folder, who, Measured)) { }
    }

    /// Whether anybody needed it.
    static bool Correct(string folder, string who, Func<CharacterBaseData[], IEnumerable<(CharacterAbilityBaseData Skill, float Worth)>> corrections)
    {
        DataLoader.Open(GameContent.Read(folder, out _));
        var heroes = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(hero => hero.type == CharacterTypes.CharacterTypeHero && SummonsBalance.IsMeant(hero, who) && !Trial.Yardstick.Contains(hero.CharClass)).ToArray();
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

    static IEnumerable<(CharacterAbilityBaseData, float)> Measured(CharacterBaseData[] heroes)
    {
        using var duels = new Duels((GameStaticDataContainer)DataLoader.gamesStaticData);
        var scores = heroes.SideBySide(hero => duels.Measure(hero, hero.charValue, Battles));
        Console.WriteLine(string.Join("  ", heroes.Select(hero => scores[hero])));
        return heroes.Where(hero => Math.Abs(scores[hero].PercentWon - 50) > Tolerance).Select(hero => Correction(hero, scores[hero].PercentWon / 100));
    }

    /// The first skill of their own makes up for all.
    static (CharacterAbilityBaseData, float) Correction(CharacterBaseData hero, float won)
    {
        var skill = OwnSkills(hero).OrderBy(skill => skill.IsPassiveAbility).First(skill => skill.Steps.Count > 0);
        var worth = AbilityPower.GetAbilitiesPower(hero.characterAbilities!, hero.characterTraits!, new(hero.id, 1, 1, 0));
        var odds = Math.Clamp(won, .05f, .95f) / (1 - Math.Clamp(won, .05f, .95f));
        return (skill, skill.additionalCalcPower + worth * (MathF.Pow(odds, 1 / Steepness) - 1) * Math.Max(1, skill.Cooldown));
    }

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
        var written = $"\"additionalCalcPower\": {worth.ToString("0.##", CultureInfo.InvariantCulture)},";
        var space = line.Length + written.Length < LongestLine ? " " : $"\n{new string(' ', line.Length - line.TrimStart().Length)}";
        return before + space + written + text[end..];
    }

    [GeneratedRegex(@"\n\s*""(newTrigger|allowDirectActivation|conditions|steps)""")]
    private static partial Regex BeginOfSteps();

    [GeneratedRegex(@"\s+""additionalCalcPower"": [-\d.]+,")]
    private static partial Regex WrittenWorth();
}
