using Game.Arena;
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// An attack on another player's tower. The defender acts first and can have a war machine.
public sealed class TowersArenaBattleStageData(BattleCardModel model, ICharacterFactory charactersFactory) : BaseBattleStageData
{
    readonly IReadOnlyList<IReadOnlyList<ICharacter>> enemyWaves =
        [[.. model.party.Select(hero => charactersFactory.CreateCharacterFromExisting(hero, replacedPlayer: null, shouldCacheStats: false))]];

    /// The war machine of the tower that the player attacks. Created again for each battle, since he can repeat it after a defeat.
    readonly IReadOnlyList<IReadOnlyList<ICharacter>>? enemyExtrasWaves = model.warMachine == null ? null
        : [[charactersFactory.CreateCharacterFromExisting(model.warMachine, replacedPlayer: null, shouldCacheStats: false)]];

    public BattleCardModel Model { get; } = model;
    public long BattleLogId => Model.id;

    public override StageType StageType => StageType.TowersArena;
    public override bool AreDragonsSupported => true;
    public override bool DoEnemiesActFirst => true;
    public override bool ShouldApplyPrefixedStatuses => true;

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay)
        => enemyWaves;
    public override IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) => enemyExtrasWaves;
}
