/*
 * Supplies a battle whose fighters were created beforehand. The waves from the constructor are
 * returned whatever the difficulty, factory or display flag, so repeated calls share the same
 * character objects.
 */
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// A battle to defend a tower of the player's kingdom against raiders. The tower's war machine takes part.
public sealed class TowerAttackStageData(IReadOnlyList<IReadOnlyList<ICharacter>> enemyWaves, ICharacter? enemyDragon, ICharacter? warMachine)
    : BaseBattleStageData
{
    /// <summary>
    /// Without a war machine this is an empty list, not null; with one it is a single wave of one
    /// character.
    /// </summary>
    readonly IReadOnlyList<IReadOnlyList<ICharacter>> friendlyExtras = warMachine == null ? [] : [[warMachine]];

    public ICharacter? EnemyDragon { get; } = enemyDragon;

    public override StageType StageType => StageType.TowerAttackStage;
    public override bool AreDragonsSupported => true;

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay)
        => enemyWaves;
    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) => friendlyExtras;
}
