using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// The data of a stage that a battle needs, in all game modes.
public interface IBattleStageData : IStageData
{
    bool IsBossBattle { get; }
    bool DoEnemiesActFirst { get; }
    bool AreDragonsSupported { get; }
    bool AreDragonsSupportedFor(SagaDifficulty difficulty) => AreDragonsSupported;
    BattleScenery BattleScenery { get; }

    /// The name of a special design for the board. Null to use the default one of BattleScenery.
    string? SceneryName => null;

    /// The conditions that the player's characters must meet to take part in the battle. Null if all are allowed.
    FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => null;

    /// The name of the map on which the battle takes place. For dungeons, only that of the normal difficulty, since each difficulty can have its own.
    string BattleMapTemplateRef { get; }

    IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay);
    IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) => null;
    IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) => null;

    bool IsXpGiven(SagaDifficulty difficulty) => false;

    /// True if heroes start with the statuses of the current arena season.
    bool ShouldApplyPrefixedStatuses => false;
}
