using Game.Campaign;
using Game.Characters;
using Game.GuildBosses;

namespace Game.Stages;

/// The guild's boss of the day or the week, as strong as it is now. Nobody changes its level.
public sealed class GuildBossStageData : BasePVEBattleStageData
{
    public required StageEnemyDefinitions EnemyDefinitions { get; init; }
    public StageEnemyDefinitions? FriendlyExtrasDefinitions { get; init; }
    public StageEnemyDefinitions? EnemyExtrasDefinitions { get; init; }
    public FullBattleRulesPack? BattleRules { get; init; }
    public GuildBossCategory GuildBossCategory { get; init; }

    public override StageType StageType => StageType.GuildBossStage;
    public override bool IsBossBattle => true;
    public override FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => BattleRules;
    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => EnemyDefinitions;

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        EnemyDefinitions.ToWaves(characterFactory, shouldModifyLevel: false);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(FriendlyExtrasDefinitions, characterFactory, shouldModifyLevel: false);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(EnemyExtrasDefinitions, characterFactory, shouldModifyLevel: false);
}
