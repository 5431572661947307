/*
 * Supplies a battle with the enemies, extra characters, start rules and map of a dungeon stage,
 * mostly looked up by difficulty. PortalCharacterId chooses between two paths: if it is above 0, a
 * real battle gets only the portal character and no extras, while a request with forDisplay still
 * gets the configured waves. Without a portal, both kinds of request build their waves from the
 * definitions.
 */
using Game.Campaign;
using Game.Characters;
using Game.Dungeons;
using Game.StaticData.Tables;

namespace Game.Stages;

/// A stage of a dungeon. In some stages the enemies arrive through a portal, which is the only enemy at the start of the battle.
public sealed class RovuvodeStageData : BasePVEBattleStageData
{
    public RovuvodeType RovuvodeType { get; init; }
    public RovuvodeCategory RovuvodeCategory => RovuvodeType.ToCategory();

    public PerDifficultyData<FullBattleRulesPack?> partyRules { get; init; } = new();
    public PerDifficultyData<StageEnemyDefinitions> perDifficultyEnemiesData { get; init; } = new();
    public PerDifficultyData<StageEnemyDefinitions?>? FriendlyExtrasDefinitions { get; init; }
    public PerDifficultyData<StageEnemyDefinitions?>? EnemyExtrasDefinitions { get; init; }
    public PerDifficultyData<string> PerDifficultyBattleMap { get; init; } = new();

    /// <summary>
    /// The default of 0 means that the stage has no portal.
    /// </summary>
    public int PortalCharacterId { get; init; }
    public int BlitzTargetTurns { get; init; }
    public bool IsPortalStage => PortalCharacterId > 0;

    /// True if the first waves have a lower level than the last one. That isn't the case in dragon food dungeons.
    public bool ShouldModifyLevel => RovuvodeCategory != RovuvodeCategory.DragonFood;

    public int LevelIndex => RovuvodeDefinition.LevelIndexByStageId(StageID);

    public override StageType StageType => StageType.RovuvodeStage;
    /// <summary>
    /// This property gets no difficulty, so it reads the Normal entry; the maps of other
    /// difficulties must be read from PerDifficultyBattleMap.
    /// </summary>
    public override string BattleMapTemplateRef => PerDifficultyBattleMap[SagaDifficulty.Normal];
    public override FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => partyRules[difficulty];
    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => perDifficultyEnemiesData[difficulty];

    /// <summary>
    /// With a portal, the battle starts with one wave of one character, whatever the difficulty.
    /// The definitions are used here only for display, or if there is no portal.
    /// </summary>
    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        IsPortalStage && !forDisplay ? [[characterFactory.CreateWithBaseInitials(PortalCharacterId, null)]]
        : EnemyDefinition(sagaDifficulty).ToWaves(characterFactory, null, ShouldModifyLevel);

    /// <summary>
    /// Extras are left out under the same condition that reduces the enemies to the portal, so both
    /// checks must stay in step.
    /// </summary>
    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        IsPortalStage && !forDisplay ? null : Extras(FriendlyExtrasDefinitions?[sagaDifficulty], characterFactory, ShouldModifyLevel);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        IsPortalStage && !forDisplay ? null : Extras(EnemyExtrasDefinitions?[sagaDifficulty], characterFactory, ShouldModifyLevel);
}
