using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// A raid on a tower of the kingdom, whose war machine fights with its lord.
public sealed class TowerAttackStageData(IReadOnlyList<IReadOnlyList<ICharacter>> enemyWaves, ICharacter? enemyDragon, ICharacter? warMachine)
    : BaseBattleStageData
{
    readonly IReadOnlyList<IReadOnlyList<ICharacter>> friendlyExtras = warMachine == null ? [] : [[warMachine]];

    public ICharacter? EnemyDragon { get; } = enemyDragon;

    public override StageType StageType => StageType.TowerAttackStage;
    public override bool AreDragonsSupported => true;

    public override IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay)
        => enemyWaves;
    public override IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty,
        ICharacterFactory characterFactory, bool forDisplay) => friendlyExtras;
}
