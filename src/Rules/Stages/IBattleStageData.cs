using Game.Battles.Map;
using Game.Campaign;
using Game.Characters;

namespace Game.Stages;

/// All that a battle knows of the place where it is fought, whatever the mode.
public interface IBattleStageData : IStageData
{
    bool IsBossBattle { get; }
    bool DoEnemiesActFirst { get; }
    bool AreDragonsSupported { get; }
    bool AreDragonsSupportedFor(SagaDifficulty difficulty) => AreDragonsSupported;
    BattleScenery BattleScenery { get; }

    /// A look of its own for the board, in place of the one that goes with its BattleScenery.
    string? SceneryName => null;

    /// Whom the player may bring; everybody, if there are none.
    FullBattleRulesPack? GetStartRules(SagaDifficulty difficulty) => null;

    /// The name of the map.
    string BattleMapTemplateRef { get; }

    IReadOnlyList<IReadOnlyList<ICharacter>> EnemyWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay);
    IReadOnlyList<IReadOnlyList<ICharacter>>? FriendlyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) => null;
    IReadOnlyList<IReadOnlyList<ICharacter>>? EnemyExtrasWaves(SagaDifficulty sagaDifficulty, ICharacterFactory characterFactory, bool forDisplay) => null;

    bool IsXpGiven(SagaDifficulty difficulty) => false;

    /// Whether the blessings of the season hold.
    bool ShouldApplyPrefixedStatuses => false;
}
