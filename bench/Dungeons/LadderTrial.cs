using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Dungeons;
using Game.Dungeons.Making;
using Game.Stages;
using Game.StaticData;
using Tests.Artifacts;
using Tests.Campaign;

/// One level of a dungeon at one difficulty, and five heroes of its strength who may fight it.
sealed record LadderTrial(string Name, DungeonPlan Plan, RovuvodeStageData Stage, DungeonLevel Level)
{
    static readonly string[] yardstick = ["aldric", "vesper", "brom", "lioba", "ravka"];

    /// What a regular player's heroes of these levels wear. Sets are a lead.
    static readonly (int Level, int Rank, int PieceLevel)[] gear =
        [(1, 1, 0), (15, 1, 3), (26, 1, 5), (36, 1, 8), (50, 1, 8), (71, 2, 8), (113, 4, 10), (149, 5, 12), (193, 6, 15), (int.MaxValue, 6, 15)];

    public static LadderTrial[] All() =>
    [
        .. from row in DataLoader.Rows<DungeonPlan>()
           let dungeon = DataLoader.Table<DungeonIndex>().Dungeons.First(dungeon => dungeon.Type == row.Value.Type)
           from difficulty in dungeon.Type.ToCategory().Difficulties
           from stage in dungeon.Stages
           select new LadderTrial(row.Key, row.Value, stage, new(dungeon.Type.ToCategory(), stage.LevelIndex + 1, dungeon.StagesCount, difficulty)),
    ];

    public Outfit Outfit
    {
        get
        {
            var (from, to) = gear.Zip(gear.Skip(1)).Last(step => step.First.Level <= Level.HeroLevel);
            var share = (Level.HeroLevel - from.Level) / ((double)to.Level - from.Level);
            return new(from.Rank + (int)(share * (to.Rank - from.Rank)), from.PieceLevel + (int)(share * (to.PieceLevel - from.PieceLevel)));
        }
    }

    /// The same five everywhere, with as many others as the rules ask for.
    public CharacterData[] Party()
    {
        var heroes = yardstick.Select(name => DataLoader.Rows<CharacterBaseData>()[name]).ToList();
        foreach (var rule in Stage.GetStartRules(Level.Difficulty)?.PartyRules ?? [])
            while (heroes.Count(hero => Fits(hero, rule)) < rule.RequiredCount)
            {
                var leaving = heroes.Last(hero => !Fits(hero, rule));
                heroes[heroes.IndexOf(leaving)] = DataLoader.Rows<CharacterBaseData>().Values
                    .Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.charValue == leaving.charValue && Fits(hero, rule) && !heroes.Contains(hero))
                    .OrderByDescending(hero => hero.Role.ToCategory() == leaving.Role.ToCategory()).ThenBy(hero => hero.id).First();
            }
        return Grown(heroes);

        static bool Fits(CharacterBaseData hero, PartyBattleRule rule) => rule.Rules!.All(one => one.IsCharacterValid(AutoBattles.Factory.CreateCharacter(hero.id, 1, null, 1, 0, shouldCacheStats: false)));
    }

    /// At the level's strength, unless another is asked for.
    public CharacterData[] Grown(IEnumerable<CharacterBaseData> heroes, int? level = null)
    {
        var grown = level ?? Level.HeroLevel;
        return [.. heroes.Select(hero => new CharacterData(hero.id, grown, GrowthLadders.RankForLevel(grown), StageStrength.AscensionAt(grown)))];
    }

    public AutoBattles.Outcome Fight(int seed) => Fight(Party(), Stage.EnemyDefinition(Level.Difficulty), seed);

    public AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed)
    {
        var map = Stage.PerDifficultyBattleMap[Level.Difficulty];
        if (!Stage.IsPortalStage) return AutoBattles.Fight(heroes, map, enemies.ToWaves(AutoBattles.Factory, null, Stage.ShouldModifyLevel), seed, Outfit);
        List<PortalSpawnInfo> summons = [];
        enemies.ToPortalSpawnInfo(DataLoader.Table<DungeonIndex>().Portals.Stages[Stage.LevelIndex].WavesConfig, summons);
        return AutoBattles.Fight(heroes, map, [[AutoBattles.Factory.CreateWithBaseInitials(Stage.PortalCharacterId, null)]], seed, Outfit, summons);
    }
}
