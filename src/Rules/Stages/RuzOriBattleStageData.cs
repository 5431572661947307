/*
 * Presents the party of a BattleCardModel as a stage with a single wave of enemies. The wave is
 * built once, during construction, and EnemyWaves returns that same list on each call.
 */
using Game.Arena;
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// An arena battle against another player's party. Uses copies of his heroes.
public sealed class RuzOriBattleStageData(BattleCardModel model, ICharacterFactory charactersFactory) : BaseBattleStageData
{
    readonly IReadOnlyList<IReadOnlyList<ICharacter>> enemyWaves =
        [[.. model.party.Select(hero => charactersFactory.CreateCharacterFromExisting(hero, replacedPlayer: null, shouldCacheStats: false))]];

    public BattleCardModel Model { get; } = model;
    public long BattleLogId => Model.id;

    public override StageType StageType => StageType.RuzOri;
    public override bool AreDragonsSupported => true;
    public override bool ShouldApplyPrefixedStatuses => true;

    /// <summary>
    /// Ignores its arguments: difficulty, forDisplay and the factory passed here change nothing.
    /// Callers share the same character objects, so changes to them show up in later calls.
    /// </summary>
    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay)
        => enemyWaves;
}
