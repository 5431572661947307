using Game.Campaign;
using Game.Characters;
using Game.GuildBosses;

namespace Game.Stages;

/// The current boss of the guild, with its current strength. All waves have the full level, unlike in other stages, whose first waves are weaker.
public sealed class GuildBossStageData : BasePVEBattleStageData
{
    Update? inMemory;

    public required StageEnemyDefinitions EnemyDefinitions { get => inMemory?.Enemies ?? field; init; }
    public StageEnemyDefinitions? FriendlyExtrasDefinitions { get => inMemory?.FriendlyExtras ?? field; init; }
    public StageEnemyDefinitions? EnemyExtrasDefinitions { get => inMemory?.EnemyExtras ?? field; init; }
    public FullBattleRulesPack? BattleRules => inMemory?.Rules;
    public GuildBossCategory GuildBossCategory => inMemory?.Category ?? default;

    public override StageType StageType => StageType.GuildBossStage;
    public override bool IsBossBattle => true;
    public override FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => BattleRules;
    public override StageEnemyDefinitions EnemyDefinition(SagaDifficulty difficulty) => EnemyDefinitions;

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) =>
        EnemyDefinitions.ToWaves(characterFactory, shouldModifyLevel: false);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(FriendlyExtrasDefinitions, characterFactory, shouldModifyLevel: false);

    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) =>
        Extras(EnemyExtrasDefinitions, characterFactory, shouldModifyLevel: false);

    /// Returns a copy of the stage with the current boss, since loaded content must not be modified. Additional characters that aren't given are taken from
    /// the content.
    public GuildBossStageData UpdateInMemoryToGuildBossData(StageEnemyDefinitions enemyDefinitions,
        FullBattleRulesPack? battleRules, GuildBossCategory guildBossCategory,
        StageEnemyDefinitions? friendlyExtrasDefinitions = null, StageEnemyDefinitions? enemyExtrasDefinitions = null)
    {
        var copy = (GuildBossStageData)MemberwiseClone();
        copy.inMemory = new(enemyDefinitions, battleRules, guildBossCategory, friendlyExtrasDefinitions, enemyExtrasDefinitions);
        return copy;
    }

    sealed record Update(StageEnemyDefinitions Enemies, FullBattleRulesPack? Rules,
        GuildBossCategory Category, StageEnemyDefinitions? FriendlyExtras, StageEnemyDefinitions? EnemyExtras);
}
