using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Stages;
using Game.StaticData;
using Tests.Artifacts;
using Tests.Campaign;

/// A battle of a ladder or an island at one difficulty, and five heroes of its strength who may fight it. They count from 1, and are tuned in this order.
abstract record PlaceTrial(string Name, SagaDifficulty Difficulty, int Number, int Strength)
{
    static readonly string[] yardstick = ["aldric", "vesper", "brom", "lioba", "ravka"];

    /// What a regular player's heroes of these levels wear. Sets are a lead.
    static readonly (int Level, int Rank, int PieceLevel)[] gear =
        [(1, 1, 0), (15, 1, 3), (26, 1, 5), (36, 1, 8), (50, 1, 8), (71, 2, 8), (113, 4, 10), (149, 5, 12), (193, 6, 15), (int.MaxValue, 6, 15)];

    public static PlaceTrial[] All() => [.. LadderTrial.All(), .. IslandTrial.All()];

    public abstract BasePVEBattleStageData Stage { get; }
    public virtual bool HasBlitzGoal => false;

    /// Who waits at the end, and how far that is from where it begins, up to 1.
    public abstract string Master { get; }
    public abstract double Way { get; }

    /// By the name of the dungeon, or of the boss.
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

    /// The same for all levels on which the same heroes meet the same enemies with so many more guards.
    public virtual object Battle(int guards) => (this, guards);

    public StageBalanceOffset CorrectionTo(int level, int guards) => new(guards, level - Strength);

    /// Those who would wait there with another tuning.
    public abstract StageEnemyDefinitions Enemies(StageBalanceOffset correction);
    public abstract AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed);

    public AutoBattles.Outcome Fight(int seed) => Fight(Party(), Stage.EnemyDefinition(Difficulty), seed);

    /// The same five everywhere, with as many others as the rules ask for.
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

    /// At the strength of the place, unless another is asked for.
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
