/*
 * Supplies what simulated players need from static data: their progress and arena score after some
 * days, the favourites of a season, chat texts, and a check of a party's JSON. Progress comes from
 * the growth table, but arena scores come from the configuration of the arena's bots. Parties and
 * wave counts are passed on to services that are created at first use. Chat texts are read while
 * the language is replaced, and the replacement ends with the call. Avatar ids, blocked words and
 * chat lines are kept once they are built.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Game.Arena;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Cloud;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.Wording;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Localization;

namespace Game.World;

public sealed partial class SimulatedPlayersContent(
    SimulatedPlayersConfig simulatedPlayers, IGameStaticDataContainer content, GameEconomyDataObject economy, Lazy<ICharacterFactory> characters,
    Lazy<SimulatedPartyFactory> parties, MainArenaTiers arena, Lazy<LeaderboardStageRulesProvider> stages) : ISimulatedPlayersContent
{
    const int DaysAPrestige = 200, MaxPrestige = 3, HighestLevel = 100, HighestTower = 20;

    /// <summary>
    /// These ids are let into AvatarHeroIds whatever their type, rarity or support.
    /// </summary>
    static readonly int[] predefinedFaces = [256, 18, 23, 25, 21, 19];

    readonly Dictionary<GameLanguages, IReadOnlyList<string>> lines = [];

    public IReadOnlyList<string> NameBeginnings => simulatedPlayers.NameBeginnings;
    public IReadOnlyList<string> NameEndings => simulatedPlayers.NameEndings;
    public IReadOnlyList<SimulatedGuildProfile> Guilds => simulatedPlayers.Guilds;

    public IReadOnlyList<int> AvatarHeroIds => field ??=
    [
        .. content.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(hero => predefinedFaces.Contains(hero.id)
                || hero is { IsSupported: true, type: CharacterTypes.CharacterTypeHero } && hero.Rarity.IsRarerOrEqual(ObjectRarity.Rare))
            .Select(hero => hero.id),
    ];

    HashSet<string> Blocked => field ??= simulatedPlayers.BlockedWords.ToHashSet(StringComparer.OrdinalIgnoreCase);

    public SimulatedPlayerProgressData StatsAfter(double days)
    {
        var growthRow = simulatedPlayers.GetGrowthAfter(days);
        // Prestige counts full spans of DaysAPrestige since the first row at exactly HighestLevel,
        // which must exist once that level is reached, as First throws without it. If that row is
        // at day 300, day 750 gives 450 / 200 = 2.
        var prestige = growthRow.Level < HighestLevel
            ? 0 : Math.Min(MaxPrestige, (int)((days - simulatedPlayers.Growth.First(row => row.Level == HighestLevel).Days) / DaysAPrestige));
        // With prestige, the level starts over every 200 days and grows at double speed: day 750
        // gives 150 * 2, the level of day 300.
        var run = prestige == 0 ? 0 : simulatedPlayers.GetGrowthAfter(days % DaysAPrestige * 2).Level;
        return new(growthRow.Level, prestige, run, growthRow.PartyPower, growthRow.ArmyPower, growthRow.Heroes, growthRow.Dragons);
    }

    /// The number of days after which an average player wins the stage, estimated from its level. Null if the stage id has no number.
    public double? DaysUntilWon(string stageId, int difficulty)
    {
        // A number too large for an int gives null as well.
        if (LastNumber().Match(stageId) is not { Success: true } match || !int.TryParse(match.Value, out var level)) return null;
        if (stageId.StartsWith("CampaignStage-")) return 230 + level;
        // Stage 12 at difficulty 1 takes 2 + 48 + 30 = 80 days.
        return 2 + level * level / 3.0 + 30 * difficulty;
    }

    public int WavesOf(string stageId, int difficulty) => stages.Value.WavesOf(stageId, difficulty);

    public string PartyOf(int seed, int days, SimulatedPartyRequirements requirements) => parties.Value.PartyOf(seed, days, requirements);
    public IReadOnlyList<string> PartiesOf(IReadOnlyList<SimulatedPlayerSeed> players, SimulatedPartyRequirements requirements)
        => parties.Value.PartiesOf(players, requirements);

    /// <summary>
    /// Returns the party written anew from the object that was read, or null if the text can't be
    /// read or a character is out of range.
    /// </summary>
    public string? ReadParty(string party)
    {
        try
        {
            return BackendJsonSerializer.Read<TowersArenaCharacterPartyDto>(party, isAdvanced: true) is { } known
                && (known.characters ?? []).Append(known.dragon).All(IsPossible) ? BackendJsonSerializer.Write(known) : null;
        }
        catch (Exception e) when (e is JsonException or ArgumentException) { return null; }      // ArgumentException is thrown for infinite numbers

        // Empty places pass, so a party without a dragon is possible.
        static bool IsPossible(TowersArenaCharacterDto? hero) => hero?.extendedCharacter is null or
        {
            level: >= 0 and <= CharacterGrowthTables.HIGHEST_HERO_LEVEL,
            rank: >= 0 and <= GameConsts.Characters.MAX_RANK,
            ascensionLevel: >= 0 and <= GameConsts.Characters.MAX_ASCENSION_LEVEL,
        };
    }

    public int ArenaScoreAfter(double days)
    {
        var rows = economy.arenaBotSelectionConfiguration.TrophiesToDaysMapping;
        // Needs at least one row, in order of days. A day beyond them all uses the last row, where
        // part is held at 1.
        var row = rows.FirstOrDefault(row => days < row.DaysPlayedRange.Max) ?? rows[^1];
        // The divisor is at least 1, so that a row of no length doesn't divide by zero. Day 15 in
        // a row of days 10 to 20 and 1000 to 1500 trophies gives 1250.
        var part = Math.Clamp((days - row.DaysPlayedRange.Min) / Math.Max(1, row.DaysPlayedRange.Max - row.DaysPlayedRange.Min), 0, 1);
        return (int)(row.TrophyCountRange.Min + part * (row.TrophyCountRange.Max - row.TrophyCountRange.Min));
    }

    public int ArenaScoreAtLevel(int level) =>
        economy.arenaBotSelectionConfiguration.TrophiesToDaysMapping.LastOrDefault(row => row.PlayerLevel <= level)?.TrophyCountRange.Min ?? 0;

    public (int Win, int Loss) ArenaPointsOf(int attackerScore, int defenderScore)
    {
        var points = economy.arenaBotSelectionConfiguration.GetScoreDeltas(attackerScore, defenderScore);
        return (points.WinScore, points.LossScore);
    }

    public (int Tier, int MinScore) ArenaStepOf(int score, int rank)
    {
        var steps = arena.tierConfigs.OrderBy(step => step.MinScore).ToList();
        // A score below all steps gives -1, which becomes the lowest step.
        var index = Math.Max(0, steps.FindLastIndex(step => step.MinScore <= score));
        // The top step has limited places: with 100 of them, rank 101 gets the step below and its
        // MinScore, whatever the score.
        if (index > 0 && index == steps.Count - 1 && rank > steps[index].PlayerSlotsCount) index--;
        return ((int)steps[index].Type, steps[index].MinScore);
    }

    /// <summary>
    /// Day 36 gives 1 + 4 = 5, and the limit is reached at day 813.
    /// </summary>
    public int TowerLevelAfter(double days) => Math.Min(HighestTower, 1 + (int)(Math.Sqrt(days) / 1.5));

    /// The favourites of a season, which have an advantage in the arenas: a faction, which changes each time, some random heroes of other factions, and a
    /// random dragon.
    public SeasonalArenaBonuses FavoritesOf(int period)
    {
        const int Named = 3;
        var factions = CharacterFactionExtenstion.BOOK_SORTED_FACTIONS;
        var faction = factions[period % factions.Count];
        var known = content.CharactersBaseData.InitializedCharactersBaseDatas;
        // Seeding with the period repeats the same draw for the same period. Heroes and the dragon
        // share one random sequence, so changing the order of the draws changes the favourites.
        using var randomScope = GameRandom.ScopedOverride(period);
        var heroes = known.Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.IsSupported
            && hero.faction != faction && hero.Rarity.IsRarerOrEqual(ObjectRarity.Rare));
        return new((int)faction, [.. Draw(heroes, Named)], [.. Draw(known.Where(dragon => dragon is { IsDragon: true, IsSupported: true }), 1)]);

        // Sorting by id first makes the draw independent of the table's order.
        static IEnumerable<int> Draw(IEnumerable<CharacterBaseData> from, int count)
            => from.Select(one => one.id).Order().ToList().OrderBy(_ => GameRandom.Next()).Take(count);
    }

    public IReadOnlyList<string> ChatLines(string languageCode)
    {
        var language = GameLanguagesExtensions.GetLanguageByCode(languageCode);
        if (lines.TryGetValue(language, out var known)) return known;
        using var textsScope = Texts.Replace(language);
        // Numbers start at 1, and the first missing one ends the list.
        List<string> found = [];
        while ($"WorldChat.Line{found.Count + 1}".TryTranslate() is { } line) found.Add(line);
        return lines[language] = found;
    }

    /// Answers a question in the guild chat for a simulated member. Returns the first answer for which the question contains a keyword, or null if it isn't a
    /// question or there is no answer.
    public string? AnswerTo(string question, string languageCode)
    {
        if (question.AsSpan().IndexOfAny('?', '？') < 0) return null;
        using var textsScope = Texts.Replace(GameLanguagesExtensions.GetLanguageByCode(languageCode));
        // The lowest number with a match wins. Keywords match inside words too, so "war" also fits
        // "reward".
        for (var number = 1; $"WorldChat.Asked{number}".TryTranslate() is { } text; number++)
            if (text.Split(", ").Any(word => question.Contains(word, StringComparison.OrdinalIgnoreCase))) return $"WorldChat.Answer{number}".Translate();
        return null;
    }

    public string Notice(ChatNoticeKind notice, string languageCode, string name)
    {
        using var textsScope = Texts.Replace(GameLanguagesExtensions.GetLanguageByCode(languageCode));
        return $"WorldChat.{notice}".Translate(("name", name));
    }

    public bool IsOffensive(string text)
    {
        var blocked = Blocked.GetAlternateLookup<ReadOnlySpan<char>>();
        foreach (var word in Words().EnumerateMatches(text))
            if (blocked.Contains(text.AsSpan(word.Index, word.Length))) return true;
        return false;
    }

    [GeneratedRegex(@"\d+$")] private static partial Regex LastNumber();
    /// <summary>
    /// Punctuation separates words, so a blocked entry can match only if it consists of letters and
    /// digits alone.
    /// </summary>
    [GeneratedRegex(@"[\p{L}\p{Nd}]+")] private static partial Regex Words();
}
