/*
 * Turns the tables of an island stage into the fighters of a battle. For the requested difficulty
 * it picks a StageEnemyDefinitions, whose ToWaves creates the enemies, while helpers on either
 * side go through Extras. Both ways use the level factors from the game's economy data, so enemies
 * and helpers of the same wave are scaled alike.
 */
using Game.Campaign;
using Game.Characters;
using Game.Guides;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Localization;

namespace Game.Stages;

/// A stage on the Mystery Island, whose map consists of hexagonal tiles.
public sealed class VazovidiStageData : BasePVEBattleStageData
{
    public PerDifficultyData<StageEnemyDefinitions> EnemyDefinitions { get; init; } = new();
    public PerDifficultyData<StageEnemyDefinitions?>? FriendlyExtrasDefinitions { get; init; }
    public PerDifficultyData<StageEnemyDefinitions?>? EnemyExtrasDefinitions { get; init; }
    public StageGuideDataObject? StageGuide { get; init; }
    public PerDifficultyData<FullBattleRulesPack?> partyRules { get; init; } = new();

    /// <summary>
    /// Read from the loaded data at each use, so DataLoader must have its economy data by then. If
    /// the list is empty, DetermineLevelForEnemyWave uses its default factors.
    /// </summary>
    static IReadOnlyList<float> WaveLevelMultipliers => DataLoader.GameEconomyData.VazovidiEnemiesWaveLevelMultipliers;

    public override StageType StageType => StageType.VazovidiStage;
    public override string TitleLocalized => title.ApplyParams(
        ("stage", "General.Stage".Translate()), ("bossStage", "Vazovidi.BossStage".Translate()), ("towerStage", "Vazovidi.TowerStage".Translate()));

    /// <summary>
    /// Judged by the normal difficulty alone.
    /// </summary>
    public bool HasBossEnemy => GetBossData(SagaDifficulty.Normal) != null;

    public override FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => partyRules[difficulty];
    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => EnemyDefinitions[difficulty];

    /// <summary>
    /// With a factor of 0.7, level 100 becomes 70, unless the base level of the rank is higher.
    /// Each call creates new characters.
    /// </summary>
    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        EnemyDefinition(sagaDifficulty).ToWaves(characterFactory, explicitWaveLevelMultipliers: WaveLevelMultipliers);

    /// <summary>
    /// The definition is null both when the stage has no table of helpers and when the table has
    /// none for this difficulty.
    /// </summary>
    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(FriendlyExtrasDefinitions?[sagaDifficulty], characterFactory, multipliers: WaveLevelMultipliers);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(EnemyExtrasDefinitions?[sagaDifficulty], characterFactory, multipliers: WaveLevelMultipliers);
}
