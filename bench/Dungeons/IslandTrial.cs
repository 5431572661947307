/*
 * Makes each battle tile of the islands a trial that the balance benchmarks can fight and tune.
 * All needs the content opened in DataLoader first, and creates one trial per difficulty and tile,
 * with one converter shared by an island. The converter supplies the strength, the distance and
 * the corrected enemies from the tile's position, and Fight turns those enemies into armed waves.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.HexIsland;
using Game.HexIsland.Making;
using Game.Stages;
using Game.StaticData;
using Tests.Campaign;

/// The battle on a tile of an island.
sealed record IslandTrial(VazovidiMapTileData Tile, IslandTextMapConverter Maker, string Name, SagaDifficulty Difficulty, int Number)
    : PlaceTrial(Name, Difficulty, Number, Maker.StrengthAt(Tile.Position, Difficulty).Level)
{
    /// <summary>
    /// Cycles and maps are paired by their order. Numbers count only tiles with a battle: if these
    /// are at indexes 0, 2 and 5, they become 1, 2 and 3.
    /// </summary>
    public static new IslandTrial[] All() =>
    [
        .. from island in DataLoader.Table<VazovidiCycleConfigObject>().cycles.Zip(DataLoader.Table<IslandMapCatalog>().Maps)
           let maker = new IslandTextMapConverter(DataLoader.gamesStaticData, DataLoader.Table<VazovidiCycleConfigObject>(), island.First)
           from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
           from tile in island.Second.TileDatas.Where(tile => tile.IsStageTile).Index()
           select new IslandTrial(tile.Item, maker, island.Second.Name, difficulty, tile.Index + 1),
    ];

    public override BasePVEBattleStageData Stage => Tile.Stage!;
    public override string Master => Boss?.displayName ?? "";
    public override double Way => Maker.StrengthAt(Tile.Position, Difficulty).RelativeDistance;

    CharacterBaseData? Boss => Stage.GetBossData(Difficulty);

    /// <summary>
    /// An unknown name, such as that of a dungeon, yields null and so matches no boss.
    /// </summary>
    public override bool IsGuardedBy(string name) => Boss is not null && Boss.id == DataLoader.Rows<CharacterBaseData>().GetValueOrDefault(name)?.id;

    public override StageEnemyDefinitions Enemies(StageBalanceOffset correction) => Maker.Enemies(Tile.Position, Difficulty, correction);

    public override AutoBattles.Outcome Fight(IEnumerable<CharacterData> heroes, StageEnemyDefinitions enemies, int seed) => AutoBattles.Fight(
        heroes, Stage.BattleMapTemplateRef, AutoBattles.Armed(
            characters => enemies.ToWaves(characters, explicitWaveLevelMultipliers: DataLoader.GameEconomyData.VazovidiEnemiesWaveLevelMultipliers), Difficulty), seed, Outfit);
}
