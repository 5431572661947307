/*
 * Makes each dungeon level, at each of its difficulties, a trial for the balance benchmarks. All
 * needs the content opened in DataLoader, and joins each plan to its dungeon by type. Enemies
 * builds the opponents from the plan, the place and a correction, and Fight takes them as an
 * argument, so that other corrections can be tried on the same level. Battle is the key by which
 * the tuner recognises equal battles and simulates them once.
 */
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Dungeons;
using Game.Dungeons.Making;
using Game.Stages;
using Game.StaticData;
using Tests.Campaign;

/// A level of a dungeon.
sealed record LadderTrial(string Name, DungeonConfig Plan, RovuvodeStageData Level, DungeonLevelBalance Place) : PlaceTrial(Name, Place.Difficulty, Place.Number, Place.EnemyLevel)
{
    public static new LadderTrial[] All() =>
    [
        .. from row in DataLoader.Rows<DungeonConfig>()
           let dungeon = DataLoader.Table<DungeonIndex>().Dungeons.First(dungeon => dungeon.Type == row.Value.Type)
           from difficulty in dungeon.Type.ToCategory().Difficulties
           from stage in dungeon.Stages
           select new LadderTrial(row.Key, row.Value, stage, new(dungeon.Type.ToCategory(), stage.LevelIndex + 1, dungeon.StagesCount, difficulty)),
    ];

    public override BasePVEBattleStageData Stage => Level;
    public override bool HasBlitzGoal => Level.IsPortalStage;
    public override string Master => Plan.Master.displayName;
    /// <summary>
    /// The cast prevents a division of integers, which would give 0 for every level before the
    /// last.
    /// </summary>
    public override double Way => (double)Place.Number / Place.Of;
    /// <summary>
    /// Every level belongs to the dungeon's master, so the name of the dungeon decides.
    /// </summary>
    public override bool IsGuardedBy(string name) => Name == name;

    /// Uses the hero level instead of the level's number, since heroes have a maximum level, from which on these battles are equal.
    public override object Battle(int guards) => (Name, Difficulty, HeroLevel, Enemies(new(guards, 0)).Waves.Sum(wave => wave.EnemyIds.Count));

    public override StageEnemyDefinitions Enemies(StageBalanceOffset correction) => DungeonMaker.Enemies(Plan, Place, correction);

    public override AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed)
    {
        var map = Level.PerDifficultyBattleMap[Difficulty];
        if (!Level.IsPortalStage) return AutoBattles.Fight(heroes, map, enemies.ToWaves(AutoBattles.Factory, null, Level.ShouldModifyLevel), seed, Outfit);
        List<PortalSpawnInfo> summons = [];
        enemies.ToPortalSpawnInfo(DataLoader.Table<DungeonIndex>().Portals.Stages[Level.LevelIndex].WavesConfig, summons);
        // The portal's character is the only one in the starting wave; the enemies arrive through
        // the summons filled above.
        return AutoBattles.Fight(heroes, map, [[AutoBattles.Factory.CreateWithBaseInitials(Level.PortalCharacterId, null)]], seed, Outfit, summons);
    }
}
