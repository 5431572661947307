/*
 * Works out what simulated lords are like after some days: their figures, party, arena place,
 * season favourites and chat texts. PartyOf takes the longest path: Choose has the bots' generator
 * dress heroes, DragonAfter adds a dragon, the result is written as JSON, and only then is the
 * gear deleted from the artifact manager. Figures and dragons rest on Grown, which interpolates
 * the growth table, while heroes follow the growth of the arena's bots. Random draws run under a
 * seed and chat texts under a replaced language, both only until the method returns.
 */
using System.Text.RegularExpressions;
using Game.Arena;
using Game.Arena.Bots;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Cloud;
using Game.PartySelection;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Chance;
using Infrastructure.Cloud;
using Infrastructure.Localization;

namespace Game.World;

public sealed partial class WorldContent(
    PeopleTable people, IGameStaticDataContainer content, GameEconomyDataObject economy, Lazy<IRuzOriBotsGenerator> bots, Lazy<IEnemiesArtifactsManager> gear, Lazy<ICharacterFactory> characters,
    Lazy<StageRules> stageRules, RuzOriTiers arena) : IWorldContent
{
    const int ArmyPerParty = 3, DaysAPrestige = 200, MostPrestige = 3, HighestLevel = 100, FirstWeek = 7, LongYear = 365;

    static readonly int[] predefinedFaces = [256, 18, 23, 25, 21, 19];

    readonly Dictionary<GameLanguages, IReadOnlyList<string>> lines = [];

    public IReadOnlyList<string> NameBeginnings => people.NameBeginnings;
    public IReadOnlyList<string> NameEndings => people.NameEndings;
    public IReadOnlyList<SimulatedGuild> Guilds => people.Guilds;

    /// <summary>
    /// Built at the first call and then kept. The predefined ids skip the tests of type, support
    /// and rarity.
    /// </summary>
    public IReadOnlyList<int> Faces => field ??=
    [
        .. content.CharactersBaseData.InitializedCharactersBaseDatas
            .Where(hero => predefinedFaces.Contains(hero.id) || hero is { IsSupported: true, type: CharacterTypes.CharacterTypeHero } && hero.Rarity.IsRarerOrEqual(ObjectRarity.Rare))
            .Select(hero => hero.id),
    ];

    IReadOnlyList<CharacterBaseData> Dragons => field ??= [.. content.CharactersBaseData.InitializedCharactersBaseDatas.Where(one => one is { IsDragon: true, IsSupported: true, shouldExcludeFromSummon: false })];
    HashSet<string> Blocked => field ??= people.BlockedWords.ToHashSet(StringComparer.OrdinalIgnoreCase);

    public LordFigures FiguresAfter(double days)
    {
        var grown = Grown(days);
        // Stays 0 until DaysAPrestige days after the first row with exactly HighestLevel, then
        // rises by one per such span up to MostPrestige. With that row at day 250, day 700 gives
        // 450 / 200 = 2.
        var prestige = grown.Level < HighestLevel ? 0 : Math.Min(MostPrestige, (int)((days - people.Growth.First(row => row.Level == HighestLevel).Days) / DaysAPrestige));
        // The run restarts every 200 days, counted from day 0, and passes two days of growth per
        // day: day 700 gives 100 * 2, the level of day 200.
        var run = prestige == 0 ? 0 : Grown(days % DaysAPrestige * 2).Level;
        return new(grown.Level, prestige, run, grown.PartyPower, ArmyPerParty * grown.PartyPower, grown.Heroes, grown.Dragons);
    }

    /// By the strength that its enemies have; dungeons' levels go with the days of a regular player.
    public double? DaysUntilWon(string stageId, int difficulty)
    {
        // Only digits at the very end count, so "CampaignStage-12" gives 12. Without them, or if
        // they overflow an int, the answer is null.
        if (LastNumber().Match(stageId) is not { Success: true } match || !int.TryParse(match.Value, out var level)) return null;
        if (stageId.StartsWith("CampaignStage-")) return 230 + level;
        // Level 9 at difficulty 2 takes 2 + 27 + 60 = 89 days.
        return 2 + level * level / 3.0 + 30 * difficulty;
    }

    /// The bots' gear lies in the player's save while they are dressed, and is taken out again.
    public string PartyOf(int seed, int days, PartyWish wish)
    {
        using var dice = GameRandom.ScopedOverride(seed);
        var rules = stageRules.Value.Of(wish.StageId, (SagaDifficulty)wish.Difficulty);
        // Gathers all heroes that the generator returned, even those left out of the party, since
        // their gear has to be removed too.
        List<ICharacter> dressed = [];
        var party = Choose(days, wish, rules, dressed);
        var dragon = DragonAfter(days, seed, rules);
        List<ArtifactInstanceData> worn = [];
        foreach (var (place, hero) in party.Index())
        {
            hero.Data.serialId = place + 1;                       // tells whose the gear is
            // Ids that the manager doesn't know are left out of the answer.
            foreach (var id in GearOf(hero))
                if (gear.Value.TryGetEnemyArtifact(id, out var artifact))
                {
                    artifact.characterSerialId = hero.Data.serialId;
                    worn.Add(artifact);
                }
        }
        // Has to be written before the gear is deleted. The characters are a lazy query, which is
        // read only during this call.
        var answer = BackendJson.Write(new Dictionary<string, object?>
        {
            ["power"] = PowerCalculationHelper.CalcPartyStrength(party, dragon),
            ["characters"] = party.Select(hero => new Dictionary<string, object> { ["extendedCharacter"] = hero.Data }),
            ["dragon"] = dragon == null ? null : new Dictionary<string, object> { ["extendedCharacter"] = dragon.Data },
            ["globalStatuses"] = Array.Empty<object>(),
            ["artifacts"] = worn,
        });
        // ToList collects the ids first, so that a deletion can't disturb the lists they are read
        // from.
        foreach (var artifact in dressed.SelectMany(GearOf).ToList()) gear.Value.DeleteEnemyArtifact(artifact);
        return answer;
    }

    public int ArenaScoreAfter(double days)
    {
        var rows = economy.arenaBotSelectionConfiguration.TrophiesToDaysMapping;
        // Relies on rows in order of days. Past the last range its row is used again, and the
        // clamp below holds the score at that row's maximum.
        var row = rows.FirstOrDefault(row => days < row.DaysPlayedRange.Max) ?? rows[^1];
        var part = Math.Clamp((days - row.DaysPlayedRange.Min) / Math.Max(1, row.DaysPlayedRange.Max - row.DaysPlayedRange.Min), 0, 1);
        return (int)(row.TrophyCountRange.Min + part * (row.TrophyCountRange.Max - row.TrophyCountRange.Min));
    }

    public (int Win, int Loss) ArenaPointsOf(int attackerScore, int defenderScore)
    {
        var points = economy.arenaBotSelectionConfiguration.GetScoreDeltas(attackerScore, defenderScore);
        return (points.WinScore, points.LossScore);
    }

    public (int Tier, int MinScore) ArenaStepOf(int score, int rank)
    {
        var steps = arena.tierConfigs.OrderBy(step => step.MinScore).ToList();
        // A score below the lowest step still gets that step, as -1 is raised to 0.
        var place = Math.Max(0, steps.FindLastIndex(step => step.MinScore <= score));
        // Only the top step is limited by rank. With 50 slots, rank 50 stays and rank 51 moves one
        // step down; a sole step has none below it and is kept.
        if (place > 0 && place == steps.Count - 1 && rank > steps[place].PlayerSlotsCount) place--;
        return ((int)steps[place].Type, steps[place].MinScore);
    }

    /// <summary>
    /// Day 0 gives level 1 and day 81 gives 1 + 6 = 7.
    /// </summary>
    public int TowerLevelAfter(double days) => 1 + (int)(Math.Sqrt(days) / 1.5);

    /// All factions come round, and heroes of other factions are named beside them.
    public SeasonFavorites FavoritesOf(int period)
    {
        const int Named = 3;
        var factions = CharacterFactionExtenstion.BOOK_SORTED_FACTIONS;
        // The remainder starts the factions over after the last one, and needs a period that isn't
        // negative.
        var faction = factions[period % factions.Count];
        var known = content.CharactersBaseData.InitializedCharactersBaseDatas;
        using var dice = GameRandom.ScopedOverride(period);
        var heroes = known.Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.IsSupported && hero.faction != faction && hero.Rarity.IsRarerOrEqual(ObjectRarity.Rare));
        return new((int)faction, [.. Draw(heroes, Named)], [.. Draw(known.Where(dragon => dragon is { IsDragon: true, IsSupported: true }), 1)]);

        // Ids are sorted before they get random keys, so the same seed picks the same ones even if
        // the table is rearranged. The caller's spread reads the query while its dice are still in
        // force.
        static IEnumerable<int> Draw(IEnumerable<CharacterBaseData> from, int count) => from.Select(one => one.id).Order().ToList().OrderBy(_ => GameRandom.Next()).Take(count);
    }

    public IReadOnlyList<string> ChatLines(string languageCode)
    {
        var language = GameLanguagesExtensions.GetLanguageByCode(languageCode);
        if (lines.TryGetValue(language, out var known)) return known;
        using var book = Texts.Replace(language);
        // Reads Line1, Line2 and so on until a number has no text, so a gap hides the lines after
        // it.
        List<string> found = [];
        while ($"WorldChat.Line{found.Count + 1}".TryTranslate() is { } line) found.Add(line);
        return lines[language] = found;
    }

    public string Notice(ChatNotice notice, string languageCode, string name)
    {
        using var book = Texts.Replace(GameLanguagesExtensions.GetLanguageByCode(languageCode));
        return $"WorldChat.{notice}".Translate(("name", name));
    }

    public bool IsOffensive(string text)
    {
        // Lets the set be searched with a piece of the text, without copying each word into a new
        // string.
        var blocked = Blocked.GetAlternateLookup<ReadOnlySpan<char>>();
        foreach (var word in Words().EnumerateMatches(text))
            if (blocked.Contains(text.AsSpan(word.Index, word.Length))) return true;
        return false;
    }

    /// The best five, and as many of a kind as the stage asks for.
    IReadOnlyList<ICharacter> Choose(int days, PartyWish wish, PartyRules rules, List<ICharacter> dressed)
    {
        // Starts with the best heroes overall, then makes room for one party rule after another.
        var party = Best(wish.Size, []);
        foreach (var (wanted, count) in rules.ForParty.Where(rule => rule.Type == PartyRuleType.AtLeast).Select(rule => (rule.Rules!, rule.RequiredCount)))
        {
            var fitting = party.Where(wanted.DoesCharacterSatisfy).ToList();
            // Asks for the full count, not just the shortfall, because some of the best may be in
            // the party already. If 1 of 3 wanted heroes is there, up to 3 come back and 2 new
            // ones are taken.
            if (fitting.Count < count) fitting.AddRange(Best(count, wanted).Where(hero => !fitting.Exists(known => known.BaseId == hero.BaseId)).Take(count - fitting.Count));
            // Fitting heroes go first, so the cut to the party's size drops others from the end: 3
            // fitting and 4 others in a party of 5 lose the last 2 others.
            party = [.. fitting.Concat(party.Except(fitting)).Take(wish.Size)];
        }
        return party;

        IReadOnlyList<ICharacter> Best(int size, IReadOnlyList<BattleRule> more)
        {
            // A wish without faction or class compares the hero with itself and so lets it pass.
            // BotDays turns day 30 into 12, day 100 into 80 and day 465 into 380.
            var best = bots.Value.GenerateParty(Pace(days), BotDays(days), size, hero =>
                (wish.Faction ?? (int)hero.faction) == (int)hero.faction && (wish.ClassId ?? (int)hero.classId) == (int)hero.classId
                && rules.ForHeroes.Concat(more).All(rule => rule.IsHeroValid(hero))).Party;
            dressed.AddRange(best);
            return best;
        }
    }

    static IEnumerable<int> GearOf(ICharacter hero) => hero.Data.equippedArtifacts ?? [];

    /// The rarest of those that a regular player has by then. It grows with its lord.
    ICharacter? DragonAfter(int days, int seed, PartyRules rules)
    {
        var grown = Grown(days);
        // Three quarters of the lord's level, rounded down: 50 gives 37, and 1 gives 0, which is
        // raised to 1.
        var level = Math.Clamp(grown.Level * 3 / 4, 1, GrowthLadders.HIGHEST_DRAGON_LEVEL);
        // The seed mixes the dragons into a fixed order without using the dice, so a lord keeps
        // the earlier ones as the number grows. The mask keeps the sort key from being negative
        // after an overflow. Equal rarities stay in the mixed order, and dragons are created one
        // by one until the rules admit one.
        return Dragons.OrderBy(dragon => unchecked((dragon.id ^ seed) * 1_000_003 & int.MaxValue)).Take(grown.Dragons).OrderByDescending(dragon => dragon.Rarity, ObjectRarityExtension.COMPARER)
            .Select(dragon => characters.Value.CreateCharacter(dragon.id, level, player: null, GrowthLadders.DragonRankForLevel(level), ascensionLevel: 0, shouldCacheStats: false))
            .FirstOrDefault(rules.Admits);
    }

    /// The Arena's bots are ahead of a regular player in the first months, and again after the first year.
    static int BotDays(int days) => days > LongYear ? LongYear - 20 + (days - LongYear) * 7 / 20 : Math.Max(Math.Min(days, 5), Math.Max(days * 2 / 5, days - 20));

    /// They also learn faster in their first week.
    RuzOriBotSelectionConfiguration Pace(int days) =>
        economy.arenaBotSelectionConfiguration is var usual && days < FirstWeek ? usual with { XpPerHeroPerDay = usual.XpPerHeroPerDay / 2 } : usual;

    GrowthRow Grown(double days)
    {
        var rows = people.Growth;
        if (rows.Count == 0) return new() { Level = 1 };
        var next = 1;
        while (next < rows.Count - 1 && rows[next].Days < days) next++;
        // A single row has no neighbour to interpolate with, and next would point past it.
        if (rows.Count == 1) return rows[0];
        var (from, to) = (rows[next - 1], rows[next]);
        // Needs different days in neighbouring rows. Before the first row part is 0 and after the
        // last it is 1, so growth stops at the table's ends.
        var part = Math.Clamp((days - from.Days) / (to.Days - from.Days), 0, 1);
        return new()
        {
            Days = days,
            Level = Between(from.Level, to.Level),
            PartyPower = Between(from.PartyPower, to.PartyPower),
            Heroes = Between(from.Heroes, to.Heroes),
            Dragons = Between(from.Dragons, to.Dragons),
        };

        int Between(int low, int high) => (int)(low + (high - low) * part);
    }

    [GeneratedRegex(@"\d+$")] private static partial Regex LastNumber();
    [GeneratedRegex(@"[\p{L}\p{Nd}]+")] private static partial Regex Words();
}
