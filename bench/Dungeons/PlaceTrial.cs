using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Stages;
using Game.StaticData;
using Tests.Artifacts;
using Tests.Campaign;

/// A battle of a dungeon or an island on one difficulty, and five heroes of the intended level. Numbers start at 1 and define the order of tuning.
abstract record PlaceTrial(string Name, SagaDifficulty Difficulty, int Number, int Strength)
{
    static readonly string[] yardstick = ["aldric", "vesper", "brom", "lioba", "ravka"];

    /// A regular player's artifacts by hero level. They have no set bonuses, which are an advantage of real players.
    static readonly (int Level, int Rank, int PieceLevel)[] gear =
        [(1, 1, 0), (15, 1, 3), (26, 1, 5), (36, 1, 8), (50, 1, 8), (71, 2, 8), (113, 4, 10), (149, 5, 12), (193, 6, 15), (int.MaxValue, 6, 15)];

    public static PlaceTrial[] All() => [.. LadderTrial.All(), .. IslandTrial.All()];

    public abstract BasePVEBattleStageData Stage { get; }
    public virtual bool HasBlitzGoal => false;

    /// The boss, and the battle's position on the way to him, from 0 to 1.
    public abstract string Master { get; }
    public abstract double Way { get; }

    /// True if the name is that of the dungeon or of the boss.
    public abstract bool IsGuardedBy(string name);
    protected int HeroLevel => Math.Min(CharacterGrowthTables.HIGHEST_HERO_LEVEL, Strength);

    protected Outfit Outfit
    {
        get
        {
            var (from, to) = gear.Zip(gear.Skip(1)).Last(step => step.First.Level <= HeroLevel);
            var share = (HeroLevel - from.Level) / ((double)to.Level - from.Level);
            return new(from.Rank + (int)(share * (to.Rank - from.Rank)), from.PieceLevel + (int)(share * (to.PieceLevel - from.PieceLevel)));
        }
    }

    /// A key for the battle with this number of additional enemies. Levels with equal heroes and enemies have the same key, so they are simulated only once.
    public virtual object Battle(int guards) => (this, guards);

    public StageBalanceOffset CorrectionTo(int level, int guards) => new(guards, level - Strength);

    /// The enemies with another tuning.
    public abstract StageEnemyDefinitions Enemies(StageBalanceOffset correction);
    public abstract AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed);

    public AutoBattles.Outcome Fight(int seed) => Fight(Party(), Stage.EnemyDefinition(Difficulty), seed);

    /// The same party for all battles, in which as many heroes are replaced as the rules for participants require.
    public CharacterData[] Party()
    {
        var heroes = yardstick.Select(name => DataLoader.Rows<CharacterBaseData>()[name]).ToList();
        foreach (var (rules, count) in Rules())
            while (heroes.Count(hero => Fits(hero, rules)) < count)
            {
                var leaving = heroes.Last(hero => !Fits(hero, rules));
                heroes[heroes.IndexOf(leaving)] = DataLoader.Rows<CharacterBaseData>().Values
                    .Where(hero => hero.type == CharacterTypes.CharacterTypeHero && Fits(hero, rules) && !heroes.Contains(hero))
                    .OrderBy(hero => Math.Abs(hero.charValue.RarityIndex() - leaving.charValue.RarityIndex()))
                    .ThenByDescending(hero => hero.Role.ToCategory() == leaving.Role.ToCategory()).ThenBy(hero => hero.id).First();
            }
        return Grown(heroes);

        static bool Fits(CharacterBaseData hero, IReadOnlyList<BattleRule> rules) =>
            rules.All(one => one.IsCharacterValid(AutoBattles.Factory.CreateCharacter(hero.id, 1, null, 1, 0, shouldCacheStats: false)));
    }

    /// Creates the heroes, by default with the level intended for this battle.
    public CharacterData[] Grown(IEnumerable<CharacterBaseData> heroes, int? level = null)
    {
        var grown = level ?? HeroLevel;
        return [.. heroes.Select(hero => new CharacterData(hero.id, grown, CharacterGrowthTables.RankForLevel(grown), StageBalance.AscensionAt(grown)))];
    }

    IEnumerable<(IReadOnlyList<BattleRule> Rules, int Count)> Rules()
    {
        var pack = Stage.GetStartRules(Difficulty);
        if (pack?.IndividualRules is { } forAll) yield return (forAll, yardstick.Length);
        foreach (var rule in pack?.PartyRules ?? []) yield return (rule.Rules!, rule.RequiredCount);
    }
}
